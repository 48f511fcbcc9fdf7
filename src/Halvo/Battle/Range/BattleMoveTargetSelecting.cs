/*
 * Marks a cell with a ground and a target picture that can fade in together. FadeIn shows the tile
 * and starts the clock, and UpdatePerFrame turns the elapsed time into opacity. Showing and hiding
 * work through the scale, apart from the fade.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Marks the cell under a pin that hangs on a finger.</summary>
public sealed class BattleMoveTargetSelecting : BattleTile
{
    const float FadeDuration = 0.1f;

    [Layout] SpriteRenderer? ground = null!;
    [Layout] SpriteRenderer target = null!;

    FadeState _fadeState = FadeState.None;
    float _fadeTime;

    public enum FadeState { In = 0, Out = 1, None = 2 }

    public override bool IsDisposed => ground == null;

    public override void Setup() { }

    /// <summary>
    /// Leaves one sorting order free between ground and target.
    /// </summary>
    public override void SetSortingOrder(int sortingOrderBase) => (ground!.Order, target.Order) = (sortingOrderBase, sortingOrderBase + 2);

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public void FadeIn()
    {
        StopFadeAnimation();
        Show();
        (_fadeState, _fadeTime) = (FadeState.In, 0);
    }

    public void StopFadeAnimation()
    {
        // A fade cut short would otherwise leave the tile half transparent until the next update.
        if (_fadeState == FadeState.In) SetAllAlpha(1);
        _fadeState = FadeState.None;
    }

    public void SetAllAlpha(float alpha)
    {
        SetAlpha(ground!, alpha);
        SetAlpha(target, alpha);
    }

    public static void SetAlpha(SpriteRenderer renderer, float alpha) => renderer.Color = renderer.Color with { A = alpha };

    public override void UpdatePerFrame(float deltaTime)
    {
        // Outside a fade full opacity is written at each update, so a value given to SetAllAlpha
        // from elsewhere lasts only until then.
        var alpha = 1f;
        if (_fadeState == FadeState.In)
        {
            // Read before the time is added, so a fade starts at 0: steps of 0.02 seconds give 0,
            // 0.2, 0.4.
            alpha = _fadeTime / FadeDuration;
            _fadeTime += deltaTime;
            if (alpha >= 1) _fadeState = FadeState.None;
        }
        SetAllAlpha(Math.Clamp(alpha, 0, 1));
    }

    public override void Dispose() => (ground, target) = (null, null!);

    void SetShown(bool value)
    {
        shown = value;
        Placement.LocalScale = value ? Vector3.One : Vector3.Zero;
    }
}
