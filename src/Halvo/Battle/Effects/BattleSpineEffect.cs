using System.Collections;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>An effect that is a skeleton with motions of its own: something thrown, a wave, a beam.</summary>
public sealed partial class BattleSpineEffect : BattleEffectBase
{
    [Layout] SkeletonAnimation skeletonAnimation = null!;

    Routine? coPlay;
    Color originalColor;
    bool isPaused;

    public override float speed
    {
        get;
        set
        {
            field = value;
            skeletonAnimation.TimeScale = isPaused ? 0 : value;
        }
    } = 1;

    public override bool loop
    {
        get;
        set
        {
            field = value;
            if (skeletonAnimation.State?.Current is { } playing) playing.Loop = value;
        }
    }

    public override float duration => (FindMotion(animName) ?? FirstMotion)?.Duration ?? 0;

    public override int sortingOrder
    {
        get => skeletonAnimation.Order;
        set => skeletonAnimation.Order = value;
    }

    public override Color color
    {
        get => skeletonAnimation.Color;
        set => skeletonAnimation.Color = value;
    }

    SkeletonMotion? FirstMotion => skeletonAnimation.Data?.Motions.FirstOrDefault();

    public override void RotateTo(float x, float y, float z) => skeletonAnimation.Placement.LocalAngles = new(x, y, z);

    public override void PlayAfterDelay(float delay)
    {
        base.PlayAfterDelay(delay);
        StopCoPlay();
        coPlay = StartRoutine(CoPlay(delay, animName));
    }

    public override void Pause()
    {
        StopCoPlay();
        isPaused = true;
        skeletonAnimation.TimeScale = 0;
    }

    public override void Stop()
    {
        base.Stop();
        StopCoPlay();
        skeletonAnimation.State?.Clear();
        Resume();
    }

    public override void Reset()
    {
        base.Reset();
        color = originalColor;
        skeletonAnimation.Enabled = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        skeletonAnimation ??= Object.GetBelow<SkeletonAnimation>()!;
        originalColor = color;
        skeletonAnimation.Enabled = false;
        skeletonAnimation.EnsureCreated();
        if (skeletonAnimation.State is { } state) state.Completed += OnAnimationCompletedCallback;
        initialized = true;
    }

    IEnumerator CoPlay(float delay, string? name)
    {
        yield return new UserWait(delay);
        skeletonAnimation.Enabled = true;
        // What was paused goes on where it stood.
        var goesOn = isPaused;
        Resume();
        if (!goesOn && (FindMotion(name) ?? FirstMotion) is { } motion) skeletonAnimation.State!.Set(motion, loop);
    }

    void OnAnimationCompletedCallback(TrackEntry entry)
    {
        if (!loop) Return();
        OnCompletedEveryTime?.Invoke(this);
    }

    void StopCoPlay()
    {
        coPlay?.Stop();
        coPlay = null;
    }

    void Resume()
    {
        isPaused = false;
        skeletonAnimation.TimeScale = speed;
    }

    SkeletonMotion? FindMotion(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        var found = skeletonAnimation.Data?.FindMotion(name);
        Debug.Assert(found != null, "指定したアニメ見つからなかったので、デフォルトアニメ再生される");
        return found;
    }
}
