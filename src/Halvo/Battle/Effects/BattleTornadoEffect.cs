using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A whirlwind: a funnel, into which swirls, torn pieces and flashes come one after the other.</summary>
public sealed class BattleTornadoEffect : BattleCompositionEffect
{
    const float DURATION_OF_TORNADO_APPEAR = 0.02f;
    const float DURATION_OF_TORNADO_DISAPPEAR = 0.03f;
    const float DURATION_OF_STAR_APPEAR = 0.03f;
    const float DURATION_OF_DISAPPEAR = 0.18f;

    [Layout] CanvasGroup group = null!;
    [Layout] AfterEffectsAnimation tornadoAnimation = null!;
    [Layout] AfterEffectsAnimation[] tornadoRotationAnimations = [];
    [Layout] AfterEffectsAnimation[] tornadoPieceAnimations = [];
    [Layout] AfterEffectsAnimation[] tornadoStarAnimations = [];

    int PieceCount => Math.Min(tornadoRotationAnimations.Length, tornadoPieceAnimations.Length);

    float StarTime => tornadoStarAnimations.Length * DURATION_OF_STAR_APPEAR;

    float WholePhase => CalculateDuration(Length);

    /// <summary>How long all of it is seen together, when the whole lasts so many seconds.</summary>
    public float CalculateDuration(float duration) =>
        MainPhase(duration - PieceCount * (DURATION_OF_TORNADO_APPEAR + DURATION_OF_TORNADO_DISAPPEAR) - StarTime);

    protected override Sequence MakeFade()
    {
        group.Rect.LocalScale = Vector3.Zero;
        return new Sequence().Append(group.Rect.ScaleTo(1, PieceCount * DURATION_OF_TORNADO_APPEAR))
            .Wait(WholePhase + StarTime).Append(group.FadeTo(0, DURATION_OF_DISAPPEAR).Ease(Ease.InBack));
    }

    protected override IEnumerator Show()
    {
        var rest = WholePhase;
        tornadoAnimation.Play();
        for (var i = 0; i < PieceCount; i++)
        {
            Start(tornadoRotationAnimations[i]);
            Start(tornadoPieceAnimations[i]);
            yield return new UserWait(DURATION_OF_TORNADO_APPEAR);
        }
        foreach (var star in tornadoStarAnimations)
        {
            Start(star);
            yield return new UserWait(DURATION_OF_STAR_APPEAR);
        }
        yield return new UserWait(rest);
        for (var i = 0; i < PieceCount; i++)
        {
            HidePiece(i);
            yield return new UserWait(DURATION_OF_TORNADO_DISAPPEAR);
        }
    }

    protected override void RestoreLooks()
    {
        group.Alpha = 1;
        group.Rect.LocalScale = Vector3.One;
    }

    protected override void Hide()
    {
        for (var i = 0; i < PieceCount; i++) HidePiece(i);
        foreach (var star in tornadoStarAnimations) star.Object.Active = false;
    }

    void HidePiece(int index) => tornadoRotationAnimations[index].Object.Active = tornadoPieceAnimations[index].Object.Active = false;

    static void Start(AfterEffectsAnimation animation)
    {
        animation.Object.Active = true;
        animation.Play();
    }
}
