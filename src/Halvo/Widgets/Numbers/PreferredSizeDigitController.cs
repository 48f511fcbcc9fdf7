using System;
using Engine;

namespace Halvo;

/// <summary>A number whose rectangle is as wide as its digits.</summary>
public class PreferredSizeDigitController : HalvoDigitController
{
    [Layout] bool isPreferredSize = false;

    /// <summary>0 = as wide as it gets.</summary>
    [Layout] int maxSize = 0;

    public event Action? onFitSize;

    public float preferredSize => DigitFit.Width(this, _layoutGroup.Spacing);

    public void FitSize()
    {
        if (!isPreferredSize) return;
        DigitFit.Apply(Rect, preferredSize, maxSize);
        onFitSize?.Invoke();
    }

    protected override void ApplyNumber()
    {
        base.ApplyNumber();
        FitSize();
    }
}
