using System.Globalization;
using Engine;

namespace Halvo;

public sealed class ArenaRankRung : BaseScript
{
    static readonly Color gray = Color.Parse("#A9A2B3");

    [Layout] Image plate = null!;
    [Layout] Sprite? open = null;
    [Layout] Sprite? done = null;
    [Layout] Sprite? here = null;
    [Layout] Text number = null!;
    [Layout] ArenaRankStars stars = null!;

    public void Setup(int value, int required, int lit, bool isHere, bool isDone)
    {
        plate.Sprite = isHere ? here : isDone ? done : open;
        plate.SetNativeSize();
        number.Value = value.ToString(CultureInfo.InvariantCulture);
        number.Color = isHere ? HouseColours.Red : isDone ? HouseColours.Ink : gray;
        stars.Setup(required, lit);
    }
}
