using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A bolt that flickers and then collapses into a thin line.</summary>
public sealed class BattleThunderEffect : BattleCompositionEffect
{
    const float DURATION_OF_DISAPPEAR = 0.2f;

    [Layout] AfterEffectsAnimation animation = null!;

    protected override Sequence MakeFade() => new Sequence().Wait(MainPhase(Length - DURATION_OF_DISAPPEAR))
        .Append(animation.Rect.ScaleXTo(0, 0.1)).Join(animation.Rect.ScaleYTo(50, DURATION_OF_DISAPPEAR));

    protected override IEnumerator Show()
    {
        RestoreLooks();
        animation.Object.Active = true;
        animation.Play();
        yield return new UserWait(MainPhase(Length - DURATION_OF_DISAPPEAR) + DURATION_OF_DISAPPEAR);
    }

    protected override void RestoreLooks() => animation.Rect.LocalScale = Vector3.One;

    protected override void Hide() => animation.Object.Active = false;
}
