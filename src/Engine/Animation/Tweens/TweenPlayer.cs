/*
 * Turns layout values into a tween and ties its life to the component being enabled. The first
 * OnEnable builds the tween through Make and sets its options; later ones restart that same
 * object. OnDisable kills it but keeps the reference for the next restart. While enabled, the
 * player is listed in Tweens.Players, where Tweens.Restart finds tweens that have already ended.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>A tween written in a layout. Plays while the component is enabled, each time from the same start.</summary>
public sealed class TweenPlayer : Component
{
    [Layout] public TweenKind Kind { get; set; }

    /// <summary>The end, or what is added.</summary>
    [Layout] public Vector3 To { get; set; }

    /// <summary>The end of a change of colour.</summary>
    [Layout] public Color Color { get; set; } = Color.White;

    [Layout] public float Time { get; set; } = 1;

    [Layout] public Ease Ease { get; set; } = Eases.Default;

    [Layout] public float Delay { get; set; }

    [Layout] public int Loops { get; set; } = 1;

    [Layout] public LoopKind LoopKind { get; set; }

    [Layout] public bool Unscaled { get; set; }

    /// <summary>The running tween, or the last one.</summary>
    public Tween? Tween { get; private set; }

    protected override void OnEnable()
    {
        Tweens.Players.Add(this);
        // The layout values are read only when the tween is built, so changing To, Time or Ease
        // afterwards does not reach the existing tween.
        if (Tween != null) Tween.Restart();
        else Tween = Make().Delay(Delay).Ease(Ease).Loops(Loops, LoopKind).Unscaled(Unscaled);
    }

    protected override void OnDisable()
    {
        Tweens.Players.Remove(this);
        Tween?.Kill();
    }

    /// <summary>
    /// The order of the cases decides: Fade takes a group before a graphic and a graphic before a
    /// sprite, and Move falls to the placement only without a rectangle. To is read by kind: X for
    /// Fade and Fill, Z for the turns, X and Y for rectangles.
    /// </summary>
    Tween Make() => Kind switch
    {
        TweenKind.Move when Object.HasRect => Rect.MoveTo(new Vector2(To.X, To.Y), Time),
        TweenKind.Move => Placement.MoveLocalTo(To, Time),
        TweenKind.MoveBy => Placement.MoveLocalBy(To, Time),
        TweenKind.Scale => Placement.ScaleTo(To, Time),
        TweenKind.Size => Rect.ResizeTo(new Vector2(To.X, To.Y), Time),
        TweenKind.Turn => Placement.TurnTo(To.Z, Time),
        TweenKind.TurnBy => Placement.TurnBy(To.Z, Time),
        TweenKind.Fade when Get<CanvasGroup>() is { } group => group.FadeTo(To.X, Time),
        TweenKind.Fade when Get<Graphic>() is { } graphic => graphic.FadeTo(To.X, Time),
        TweenKind.Fade when Get<SpriteRenderer>() is { } sprite => sprite.FadeTo(To.X, Time),
        TweenKind.Color when Get<Graphic>() is { } graphic => graphic.ColorTo(Color, Time),
        TweenKind.Color when Get<SpriteRenderer>() is { } sprite => sprite.ColorTo(Color, Time),
        TweenKind.Fill when Get<Image>() is { } image => image.FillTo(To.X, Time),
        _ => throw new NotSupportedException($"{Object.Path} has nothing that the tween \"{Kind}\" could move."),
    };
}
