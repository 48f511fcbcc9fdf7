using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A text that gives its rectangle its own width, and is squeezed from the sides when it grows too long.</summary>
public class AutoNarrowText : SmoothScaleText
{
    /// <summary>The width that is never exceeded.</summary>
    [Layout("maxLength")] float longest = float.MaxValue;

    SizeFitter? sizeFitter;
    bool isDirty;

    public float maxLength => longest;

    public override string Value
    {
        get => base.Value;
        set
        {
            base.Value = value;
            if (sizeFitter != null) Fit();
        }
    }

    /// <summary>Takes effect in the next frame.</summary>
    public void SetMaxLength(float maxLength)
    {
        longest = maxLength;
        isDirty = true;
    }

    protected override void OnCreate()
    {
        Wrap = false;
        sizeFitter = Object.GetOrAdd<SizeFitter>();
        sizeFitter.Horizontal = FitMode.Preferred;
        sizeFitter.Vertical = FitMode.Unconstrained;
        Fit();
    }

    protected override void OnUpdate()
    {
        if (isDirty) Fit();
    }

    void Fit()
    {
        isDirty = false;
        Layout.Now(Rect);
        var width = PreferredWidth;
        Rect.LocalScale = new Vector3(width > longest ? longest / width : 1, 1, 1);
    }
}
