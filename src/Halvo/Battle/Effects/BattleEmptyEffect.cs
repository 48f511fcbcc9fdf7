using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Shows nothing, for descriptions that have only a sound and for effects that do not exist. It takes the time of its delay.</summary>
public sealed class BattleEmptyEffect : BattleEffectBase
{
    Routine? coPlay;

    public static new BattleEffectBase Create(string name, SceneObject? parent = null)
    {
        var effect = new SceneObject(name, parent).Add<BattleEmptyEffect>();
        effect.effectName = name;
        return effect;
    }

    public override void PlayAfterDelay(float delay)
    {
        base.PlayAfterDelay(delay);
        StartPlay(delay);
    }

    public void StartPlay(float delay)
    {
        StopPlay();
        coPlay = StartRoutine(CoPlay(delay));
    }

    public void StopPlay()
    {
        coPlay?.Stop();
        coPlay = null;
    }

    public override void Stop()
    {
        base.Stop();
        StopPlay();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        initialized = true;
    }

    IEnumerator CoPlay(float delay)
    {
        yield return new UserWait(delay);
        yield return null;
        Return();
    }
}
