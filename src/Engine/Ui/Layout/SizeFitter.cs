/*
 * Holds, for each axis, whether a rectangle takes the size its content prefers. Enabling the
 * component or changing a mode marks the rectangle for layout, and Fits answers for one object and
 * one axis.
 */
namespace Engine;

public enum FitMode
{
    Unconstrained,
    Preferred,
}

/// <summary>Gives its rectangle the size that its content prefers.</summary>
[PageElement]
public class SizeFitter : Component, IUiComponent
{
    FitMode horizontal;
    FitMode vertical;

    [Layout]
    public FitMode Horizontal
    {
        get => horizontal;
        set => Set(ref horizontal, value);
    }

    [Layout]
    public FitMode Vertical
    {
        get => vertical;
        set => Set(ref vertical, value);
    }

    protected override void OnEnable() => Layout.Mark(Rect);

    /// <summary>
    /// False as well when the object has no fitter or a disabled one.
    /// </summary>
    internal static bool Fits(SceneObject place, bool vertical) =>
        place.Get<SizeFitter>() is { Enabled: true } fitter && (vertical ? fitter.vertical : fitter.horizontal) == FitMode.Preferred;

    void Set(ref FitMode field, FitMode value)
    {
        if (field == value) return;
        field = value;
        if (Object != null) Layout.Mark(Rect);
    }
}
