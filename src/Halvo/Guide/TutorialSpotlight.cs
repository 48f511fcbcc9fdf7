using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Darkens everything but a hole, which closes in on what is to be tapped. It lies in a rectangle as large as the screen.</summary>
public sealed class TutorialSpotlight : BaseScript, IUiComponent
{
    public const float Darkness = 0.5f;

    const int _maxRadius = 1200;
    const double _spotDuration = 0.8;
    const double BattleDuration = 0.4;
    const double HideDuration = 0.2;

    [Layout] CanvasGroup blackPlane = null!;
    [Layout] Image circle = null!;

    /// <summary>The darkness around the picture with the hole.</summary>
    [Layout] Image left = null!;
    [Layout] Image right = null!;
    [Layout] Image top = null!;
    [Layout] Image bottom = null!;

    int _radius = 1;
    Vector2 _shape = Vector2.One;
    Sequence? _seqForBattle;

    public delegate void OnShowComplete();

    public delegate void OnHideComplete();

    public float alpha
    {
        get => blackPlane.Alpha;
        set => blackPlane.Alpha = value;
    }

    /// <summary>1 while it does not darken anything, 0 when it is as dark as it gets: together with a shade of this depth it always is.</summary>
    public float LeftToShade => (1 - (1 - Darkness) / (1 - alpha)) / Darkness;

    public int radius
    {
        get => _radius;
        set => _radius = Math.Max(1, value);
    }

    public Vector3 center { get; set; }

    /// <summary>Wherever it hangs from.</summary>
    public static Vector3 MiddleOf(UiRect target) => target.ToWorld(new(target.Area.Center, 0));

    /// <param name="offset">Moves the hole away from the middle of the target.</param>
    /// <param name="shape">How much wider and higher it is than a circle.</param>
    public void Show(UiRect target, OnShowComplete? onComplete, float delay, float sizeRate, Vector2? offset, Vector2? shape)
    {
        _shape = shape ?? Vector2.One;
        var hole = circle.Rect;
        hole.Position = MiddleOf(target);
        if (offset is { } way) hole.AnchoredPosition += way;
        Show(hole.Position, target.Size.Length() * sizeRate, onComplete, delay);
    }

    /// <summary>Touches wait until the hole has closed. Whoever waits for that hears of it also when the light is put away before.</summary>
    public void Show(Vector3 position, float size, OnShowComplete? onComplete, float delay)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Object.Active = true;
        Reset();
        Narrow(position, size, _spotDuration, Ease.OutCubic)
            .OnUpdate(() => UpdateTransform(null))
            .Delay(delay)
            .OnComplete(() =>
            {
                wait.Dispose();
                onComplete?.Invoke();
            }).OnEnd(wait.Dispose);
    }

    public void Hide(OnHideComplete? onComplete)
    {
        if (!Object.Active)
        {
            onComplete?.Invoke();
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(blackPlane.FadeTo(0, HideDuration)).Unscaled().OnUpdate(() => UpdateTransform(null)).OnComplete(() =>
        {
            Object.Active = false;
            wait.Dispose();
            onComplete?.Invoke();
        }).OnEnd(wait.Dispose);
    }

    public void HideImmediately()
    {
        alpha = 0;
        UpdateTransform(null);
        Object.Active = false;
    }

    /// <summary>Closes in on a control that may still move. Time may stand still meanwhile, and touches have their own locks.</summary>
    public void ShowForBattle(IFocusable element, OnShowComplete? onComplete)
    {
        _seqForBattle?.Kill();
        Object.Active = true;
        Reset();
        _shape = Vector2.One;
        _seqForBattle = Narrow(element.GetFocusCenter(), element.GetFocusDiameter(), BattleDuration, Ease.InCubic)
            .Wait(0.2).Call(() => onComplete?.Invoke()).OnUpdate(() => UpdateTransform(element));
    }

    public void HideImmediatelyForBattle()
    {
        _seqForBattle?.Kill();
        HideImmediately();
    }

    public void Reset()
    {
        alpha = 0;
        center = circle.Rect.Position;
        radius = _maxRadius;
        UpdateTransform(null);
    }

    Sequence Narrow(Vector3 position, float size, double seconds, Ease ease) => new Sequence()
        .Append(Tweens.To(() => radius, value => radius = value, (int)(size * 0.5f), seconds).Ease(ease))
        .Join(Tweens.To(() => center, value => center = value, position, seconds).Ease(ease))
        .Join(blackPlane.FadeTo(Darkness, seconds).Ease(ease))
        .Unscaled();

    /// <summary>Puts hole and panels around the centre so that together they cover the screen.</summary>
    public void UpdateTransform(IFocusable? element)
    {
        var screen = Rect.Size / 2;
        var hole = circle.Rect;
        var half = radius * _shape;
        hole.SizeDelta = half * 2;
        hole.Position = element?.GetFocusCenter() ?? center with { Z = 0 };
        var at = hole.AnchoredPosition;
        Fit(top, new(half.X * 2, screen.Y - (at.Y + half.Y)), 0);
        Fit(bottom, new(half.X * 2, screen.Y - (half.Y - at.Y)), 0);
        Fit(left, new(at.X + (screen.X - half.X), screen.Y * 2), -at.Y);
        Fit(right, new(screen.X - half.X - at.X, screen.Y * 2), -at.Y);
    }

    static void Fit(Image panel, Vector2 size, float y)
    {
        panel.Rect.SizeDelta = Vector2.Max(size, Vector2.Zero);
        panel.Rect.Y = y;
        panel.Enabled = size is { X: > 0, Y: > 0 };
    }
}
