using Engine;

namespace Halvo;

public static partial class Const
{
    public static readonly Color CoverEffectColor = new(0.4f, 0.82f, 1, 0.7f);
    public static readonly Color normalDamageNumberColor = new(1, 1, 1);
    public static readonly Color healNumberColor = new(0.75f, 1, 0.13f);
    public static readonly Color clearWhiteColor = new(1, 1, 1, 0);
    public static readonly Color WhiteClear = new(1, 1, 1, 0);
    public static readonly Color UninteractableColorTint = new(0.6f, 0.6f, 0.6f);

    public static readonly Color HalvoWhite = Color.Parse("#FEF6DF");
    public static readonly Color HalvoBlack = Color.Parse("#221325");
    public static readonly Color HalvoAlert = HouseColours.Red;
    public static readonly Color HalvoOrange = Color.Parse("#E8440C");
    public static readonly Color HalvoCian = Color.Parse("#16B7AB");
    public static readonly Color HalvoPurple = Color.Parse("#9E21B5");
    public static readonly Color HalvoKeywordOrange = Color.Parse("#F5B100");
}
