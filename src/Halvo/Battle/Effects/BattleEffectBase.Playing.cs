/*
 * Carries an effect through playing, timing out and being handed back. The timer started by
 * PlayUntilLifeTimeEnd calls Return, which resets the effect through Stop and then tells
 * onCompleted. One timer runs at a time, since PlayAfterDelay, Stop and StartLifeTimer as written
 * here end the one before.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

public abstract partial class BattleEffectBase
{
    Routine? lifeTimer;
    bool disposed;

    /// <summary>Whether the effect can play. Each kind says when.</summary>
    protected bool initialized { get; set; }

    public virtual void PlayAfterDelay(float delay) => StopLifeTimer();

    /// <summary>Plays, again and again if need be, and ends after so many seconds.</summary>
    public virtual void PlayUntilLifeTimeEnd(float delay, float lifeTime)
    {
        PlayAfterDelay(delay);
        // Comes second, because PlayAfterDelay stops the timer.
        StartLifeTimer(delay, lifeTime);
    }

    public virtual void Pause()
    {
    }

    public virtual void Stop() => StopLifeTimer();

    /// <summary>Ends the effect and gives it back to whoever lends it.</summary>
    public void Return()
    {
        // Comes first, so that onCompleted receives an effect already cleared for its next show.
        Reset();
        if (autoCache) onCompleted?.Invoke(this);
    }

    public virtual void Reset()
    {
        Stop();
        (update, animName) = (null, null);
        (speed, loop, sortingOrder, scale) = (1, false, 0, Vector3.Zero);
        RotateTo(0, 0, 0);
        Placement.LocalPosition = Vector3.Zero;
        rotation = Vector3.Zero;
    }

    public virtual void Dispose()
    {
        (lifeTimer, onCompleted, update, updatePosition, effectName, animName) = (null, null, null, null, null, null);
        disposed = true;
    }

    public virtual bool IsDisposed() => disposed;

    public void StartLifeTimer(float delay, float lifeTime)
    {
        StopLifeTimer();
        if (lifeTime > 0) lifeTimer = StartRoutine(CoStartLifeTimer(delay, lifeTime));
        else Debug.LogWarning("ライフタイムは０秒以下になっています。");
    }

    public void StopLifeTimer()
    {
        lifeTimer?.Stop();
        lifeTimer = null;
    }

    protected override void OnCreate() => autoCache = true;

    protected override void OnUpdate()
    {
        update?.Invoke();
        updatePosition?.Invoke(Time.Delta * Time.Scale);
    }

    IEnumerator CoStartLifeTimer(float delay, float lifeTime)
    {
        while (!initialized) yield return null;
        // With a duration of 1.5 and a lifeTime of 4 the effect has to repeat; with a delay of 0.5
        // it is returned 4.5 seconds from here, not from the call, as the wait for initialized
        // comes on top.
        if (lifeTime > duration) loop = true;
        yield return new UserWait(delay + lifeTime);
        Return();
    }
}
