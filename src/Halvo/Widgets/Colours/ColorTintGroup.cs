using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>
/// One tint over every graphic of an object and what lies below it. It multiplies what is drawn and leaves the graphics' own colours
/// alone, so it costs nothing while it is white and no rebuild when it changes.
/// </summary>
public sealed class ColorTintGroup : Component, IUiComponent
{
    readonly List<Graphic> graphics = [];
    Color tint = Color.White;
    Color prevTintColor = Color.White;
    bool isCollected;

    [Layout]
    public Color tintColor
    {
        get => tint;
        set
        {
            tint = value;
            UpdateColor();
        }
    }

    /// <summary>A clip changes the tint: it is looked at in every frame.</summary>
    [Layout] bool isCheckUpdate = false;

    public float alpha
    {
        get => tint.A;
        set => UpdateAlpha(value);
    }

    public void UpdateColor()
    {
        // Graphics are looked for when the first tint is to be seen: most groups never have one.
        if (!IsActiveAndEnabled || !isCollected && tint == Color.White) return;
        if (!isCollected || graphics.Count == 0) Collect(includeInactive: false);
        foreach (var graphic in graphics)
            if (!graphic.IsGone()) graphic.RendererColor = tint;
    }

    /// <summary>Nothing while the group is disabled: the value is dropped.</summary>
    public void UpdateAlpha(float alpha)
    {
        if (!IsActiveAndEnabled) return;
        tint = tint.WithAlpha(alpha);
        if (!isCollected) Collect(includeInactive: false);
        foreach (var graphic in graphics)
            if (!graphic.IsGone()) graphic.RendererColor = graphic.RendererColor.WithAlpha(alpha);
    }

    /// <summary>Takes in graphics that came later.</summary>
    public void UpdateGraphics(bool includeInactive)
    {
        Collect(includeInactive);
        UpdateColor();
    }

    public void ResetColor()
    {
        foreach (var graphic in graphics)
            if (!graphic.IsGone()) graphic.RendererColor = Color.White;
    }

    protected override void OnEnable()
    {
        isCollected = false;
        UpdateColor();
    }

    protected override void OnCanvasChanged()
    {
        if (isCollected) UpdateGraphics(false);
    }

    protected override void OnUpdate()
    {
        if (!isCheckUpdate || tint == prevTintColor) return;
        prevTintColor = tint;
        UpdateColor();
    }

    protected override void OnDisable()
    {
        ResetColor();
        isCollected = false;
    }

    void Collect(bool includeInactive)
    {
        graphics.Clear();
        Object.GetAllBelow(graphics, includeInactive);
        isCollected = true;
    }
}
