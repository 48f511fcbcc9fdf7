using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Something short-lived over a fighter. It is lent by the pool of the controllers and goes back when its animation is over.</summary>
public abstract class BattleFlyingObjectBase : Component, IUiComponent
{
    Routine? coPlay;

    [Layout] protected CanvasGroup canvasGroup = null!;

    /// <summary>Called once, at the end.</summary>
    public Action<BattleFlyingObjectBase>? onCompleted { get; set; }

    /// <summary>The next one in the queue may start.</summary>
    public Action<BattleFlyingObjectBase>? onWaitingReleased { get; set; }

    public BattleFlyingObjectData? data { get; private set; }

    /// <summary>What is wider becomes narrower, never lower.</summary>
    public float widest { get; set; } = float.MaxValue;

    public bool isPlaying { get; private set; }

    public virtual void Play(BattleFlyingObjectData data)
    {
        (isPlaying, this.data) = (true, data);
        Object.Active = true;
        if (coPlay != null) return;
        Object.MoveToFront();
        coPlay = StartRoutine(CoPlay());
    }

    /// <summary>Ends it without telling anybody.</summary>
    public void Stop()
    {
        isPlaying = false;
        coPlay?.Stop();
        coPlay = null;
    }

    public void Return()
    {
        Stop();
        var tell = onCompleted;
        onCompleted = null;
        tell?.Invoke(this);
    }

    protected abstract IEnumerator CoWaitAnimationComplete();

    protected void ReleaseNext() => onWaitingReleased?.Invoke(this);

    protected override void OnCreate() => canvasGroup.Alpha = 0;

    /// <summary>What nobody sees any more is over: a battle waits for all that flies.</summary>
    protected override void OnDisable()
    {
        if (isPlaying) Return();
    }

    IEnumerator CoPlay()
    {
        yield return CoWaitAnimationComplete();
        Return();
    }
}
