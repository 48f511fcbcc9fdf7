namespace Engine;

/// <summary>What masks have in common: they follow their rectangle.</summary>
public abstract class MaskComponent : Component, IUiComponent, IMaskSource
{
    readonly DrawMask mask = new();
    int version = -1;

    DrawMask IMaskSource.Mask => mask;

    private protected DrawMask Mask => mask;

    void IMaskSource.UpdateMask()
    {
        Describe();
        if (Rect.WorldVersion == version) return;
        version = Rect.WorldVersion;
        mask.ToLocal = Rect.ToLocalMatrix;
        mask.Area = Rect.Area;
    }

    private protected abstract void Describe();

    protected override void OnEnable() => Canvas.MarkAround(Object);

    protected override void OnDisable() => Canvas.MarkAround(Object);
}
