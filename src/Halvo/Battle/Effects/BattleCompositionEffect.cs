using System.Collections;
using Engine;

namespace Halvo;

/// <summary>An effect made of compositions on a canvas of its own. It times itself, with or without a given life time.</summary>
public abstract class BattleCompositionEffect : BattleEffectBase
{
    const float DURATION_DEFAULT = 1.5f;
    const float DURATION_LOWEST = 1;

    [Layout] Canvas canvas = null!;

    Routine? coPlay;
    Sequence? fadeSeq;
    float lifeTime;

    public override int sortingOrder
    {
        get => canvas.Order;
        set => canvas.Order = value;
    }

    public override float duration { get; set; } = DURATION_DEFAULT;

    public override void PlayUntilLifeTimeEnd(float delay, float lifeTime)
    {
        this.lifeTime = lifeTime;
        PlayAfterDelay(delay);
    }

    public override void PlayAfterDelay(float delay)
    {
        base.PlayAfterDelay(delay);
        Stop();
        coPlay = StartRoutine(CoPlay(delay));
    }

    public override void Stop()
    {
        base.Stop();
        if (fadeSeq != null)
        {
            fadeSeq.Kill();
            fadeSeq = null;
            RestoreLooks();
        }
        coPlay?.Stop();
        coPlay = null;
        Hide();
    }

    public override void Reset()
    {
        base.Reset();
        lifeTime = 0;
    }

    /// <summary>Seconds from its beginning to its end.</summary>
    protected float Length => lifeTime > 0 ? lifeTime : duration;

    /// <summary>What is left for the main phase; not less than one can see.</summary>
    protected static float MainPhase(float rest) => rest > 0 ? rest : DURATION_LOWEST;

    protected override void OnCreate()
    {
        base.OnCreate();
        initialized = true;
        Stop();
    }

    protected abstract IEnumerator Show();

    protected abstract Sequence MakeFade();

    protected abstract void RestoreLooks();

    protected abstract void Hide();

    IEnumerator CoPlay(float delay)
    {
        yield return new UserWait(delay);
        fadeSeq = MakeFade();
        yield return Show();
        Return();
    }
}
