using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Gives the rectangle of a number the width that its digits need, and squeezes it when that is too much.</summary>
static class DigitFit
{
    /// <summary>All digits side by side, hidden ones too.</summary>
    public static float Width(HalvoDigitController number, float spacing)
    {
        if (number.digitObjects.Count == 0) return 0;
        var width = -spacing;
        foreach (var digit in number.digitObjects) width += digit.Rect.Width + spacing;
        return width;
    }

    /// <summary>Gives the width that is seen in the end.</summary>
    public static float Apply(UiRect rect, float width, int maxSize)
    {
        rect.SetSizeDeltaX(width);
        var scale = maxSize > 0 && width > maxSize ? maxSize / width : 1;
        rect.LocalScale = new Vector3(scale, 1, 1);
        return width * scale;
    }
}
