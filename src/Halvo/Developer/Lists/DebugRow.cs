using Engine;

namespace Halvo;

/// <summary>A row whose pictures are not delivered is red and takes no tap.</summary>
static class DebugRow
{
    static readonly Color32 red = new(128, 0, 0, 200), black = new(0, 0, 0, 200);

    public static void Mark(Image background, ButtonBase button, bool isDelivered)
    {
        background.Color = isDelivered ? black : red;
        button.SetInteractable(isDelivered);
    }
}
