using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A strip that drifts behind menus for ever. All of them drift together, so that a change of screens is not seen.</summary>
public sealed class LoopingBackground : Component
{
    /// <summary>A little larger than the screen, so that no edge shows.</summary>
    const float Overlap = 1.01f;

    static float offsetX;

    [Layout] Sprite sprite = null!;
    [Layout] List<SpriteRenderer> renderers = [];
    [Layout] int sortingOrder = -32767;

    /// <summary>Seconds for the way of one picture.</summary>
    [Layout] float period = 60;

    float alpha = 1;
    float fadeSpeed;

    static LoopingBackground() => EngineHost.Reset += () => offsetX = 0;

    float Width => sprite.Size.X / sprite.PixelsPerUnit;

    public void Show(float fadeDuration)
    {
        fadeSpeed = fadeDuration != 0 ? 1 / fadeDuration : 0;
        if (fadeDuration == 0) alpha = 1;
        Apply(enabled: true);
    }

    public void Hide(float fadeDuration)
    {
        fadeSpeed = fadeDuration != 0 ? -1 / fadeDuration : 0;
        if (fadeDuration != 0) return;
        alpha = 0;
        Apply(enabled: false);
    }

    public void SetSortingOrder(int sortingOrder)
    {
        this.sortingOrder = sortingOrder;
        foreach (var renderer in renderers) renderer.Order = sortingOrder;
    }

    protected override void OnCreate()
    {
        var view = 2 * (BaseScene.instance?.camera2d.HalfHeight ?? Const.referenceScreenHeight / 200f);
        var scale = Overlap * Math.Max(view / (sprite.Size.Y / sprite.PixelsPerUnit), (float)Screen.Width / Screen.Height * view / Width);
        Placement.LocalScale = new Vector3(scale, scale, 1);
        foreach (var renderer in renderers) renderer.ReplaceSprite(sprite);
        SetSortingOrder(sortingOrder);
        Apply(enabled: true);
        Move(0);
    }

    protected override void OnUpdate()
    {
        // A paused frame must not take the start of a fade for its end.
        if (fadeSpeed != 0 && Time.Delta > 0)
        {
            alpha = Math.Clamp(alpha + fadeSpeed * Time.Delta, 0, 1);
            if (alpha is 0 or 1) fadeSpeed = 0;
            Apply(enabled: alpha > 0);
        }
        Move(Time.Delta);
    }

    void Apply(bool enabled)
    {
        foreach (var renderer in renderers)
        {
            renderer.Color = Color.White.WithAlpha(alpha);
            renderer.Enabled = enabled;
        }
    }

    void Move(float seconds)
    {
        for (var i = 0; i < renderers.Count; i++) renderers[i].Placement.LocalPosition = new Vector3(offsetX + i * Width, 0, 0);
        offsetX -= Width / period * seconds;
        if (offsetX <= -Width) offsetX += Width;
    }
}
