/*
 * Passes the draw's result to the dart show's manager and starts it, and lets the manager's
 * onComplete lead to the base class's hand-over for as long as the scene lives.
 */
using Engine;

namespace Halvo;

/// <summary>Gear is won by throwing darts.</summary>
public sealed class GachaGearAnimationScene : GachaAnimationScene
{
    [Layout] GachaGearAnimationManager manager = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        manager.onComplete += OnCompleteAnimation;
    }

    protected override void PlayShow()
    {
        manager.Setup(_result);
        manager.Play();
    }

    protected override void OnDestroy()
    {
        manager.onComplete -= OnCompleteAnimation;
        base.OnDestroy();
    }
}
