using Engine;

namespace Halvo;

/// <summary>Red to strike, green to help.</summary>
public sealed partial class BattleInvokeButton
{
    [Layout] Text[] actionTexts = [];
    [Layout] Image[] actionGuides = [];
    [Layout] Image[] actionBases = [];
    [Layout] Look attackLook = new();
    [Layout] Look supportLook = new();

    public enum Label { Attack = 0, Support = 1 }

    void Dress(Label label)
    {
        var look = label == Label.Attack ? attackLook : supportLook;
        foreach (var guide in actionGuides) guide.ReplaceSprite(look.guide);
        foreach (var plate in actionBases) plate.ReplaceSprite(look.plate);
        foreach (var text in actionTexts)
        {
            text.Value = look.text;
            (text.Color, text.OutlineColor) = (look.textColor, look.outlineColor);
        }
    }

    public sealed class Look
    {
        [Layout] public Sprite? guide = null;
        [Layout] public Sprite? plate = null;
        [Layout] public string text = "";
        [Layout] public Color textColor = Color.White;
        [Layout] public Color outlineColor = Color.Black;
    }
}
