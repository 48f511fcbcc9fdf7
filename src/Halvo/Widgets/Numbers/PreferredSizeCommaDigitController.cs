using System;
using Engine;

namespace Halvo;

/// <summary>The same with marks between its groups; a second rectangle may follow the width.</summary>
public class PreferredSizeCommaDigitController : HalvoCommaDigitController
{
    [Layout] bool isPreferredSize = false;

    /// <summary>0 = as wide as it gets.</summary>
    [Layout] int maxSize = 0;

    [Layout] UiRect? syncSizeRect = null;

    public event Action? onFitSize;

    /// <summary>One gap less than what is seen; callers add margins of their own.</summary>
    public float preferredSize
    {
        get
        {
            var spacing = _layoutGroup.Spacing;
            var width = DigitFit.Width(this, spacing) - spacing;
            foreach (var comma in Commas)
                if (comma.Object.Active) width += comma.Rect.Width + spacing;
            return width;
        }
    }

    public void FitSize()
    {
        if (!isPreferredSize) return;
        var width = DigitFit.Apply(Rect, preferredSize, maxSize);
        onFitSize?.Invoke();
        syncSizeRect?.SetSizeDeltaX(width);
    }

    protected override void ApplyNumber()
    {
        base.ApplyNumber();
        FitSize();
    }
}
