using System;

namespace Halvo;

/// <summary>One playing copy of a composition: it keeps the position, moves the layers bound to its curves, and tells of loops and the end.</summary>
public sealed partial class AfterEffectsInstance : IPerFrameUpdatable
{
    const float EndTimeEpsilon = 1f / 128;

    AfterEffectsResource? resource;
    AfterEffectsResource.Cut? cut;
    CallbackTimeline? callbacks;
    Action? onEnd;
    Action? onLoop;
    int loopCount;
    bool nextIsEnd;
    bool waitsForSounds;
    float lastAppliedFrame = float.MinValue;

    public AfterEffectsInstance(AfterEffectsResource resource)
    {
        this.resource = resource;
        cut = resource.defaultCut;
    }

    public float speed { get; set; } = 1;

    public bool isPlaying { get; private set; }

    public string? currentCutName => cut?.name;

    /// <summary>Setting it moves without firing cues.</summary>
    public float currentFrame { get; set; }

    /// <summary>The position within the cut, from 0 to 1.</summary>
    public float normalizedTime
    {
        get => cut is { duration: not 0 } ? (currentFrame - cut.start) / cut.duration : 0;
        set
        {
            if (cut != null) currentFrame = cut.start + cut.duration * value;
        }
    }

    public bool IsDisposed => resource == null;

    /// <summary>Cut and bindings stay.</summary>
    public void SetResource(AfterEffectsResource value) => resource = value;

    public void AddCallback(int frame, Action action) => (callbacks ??= new CallbackTimeline()).Add(frame, action);

    /// <summary>Goes to the start of a cut; null or an unknown name means the present one. The callbacks replace earlier ones.</summary>
    public void Rewind(string? cutName, Action? onEnd, Action? onLoop)
    {
        if (resource == null || cut == null) return;
        if (cutName != null)
        {
            if (resource.FindCut(cutName) is { } found) cut = found;
            else Debug.LogError("Rewind failed. " + cutName + " is not found.");
        }
        currentFrame = cut.start;
        loopCount = 0;
        nextIsEnd = false;
        this.onEnd = onEnd;
        this.onLoop = onLoop;
    }

    public void Play(bool waitSoundPrefetch)
    {
        isPlaying = true;
        if (!waitSoundPrefetch || resource?.soundTimeline == null) return;
        waitsForSounds = true;
        resource.PrefetchSound();
    }

    public void Pause() => isPlaying = false;

    /// <summary>Poses the layers without moving the position.</summary>
    public void Show(float frame) => Apply(frame);

    public void UpdatePerFrame(float deltaTime)
    {
        if (!isPlaying || resource == null) return;
        if (waitsForSounds)
        {
            waitsForSounds = !resource.IsSoundPrefetchComplete();
            if (waitsForSounds) deltaTime = 0;
        }
        if (currentFrame != lastAppliedFrame) Apply(currentFrame);
        if (nextIsEnd) End();
        else Advance(deltaTime);
    }

    public void Dispose()
    {
        resource = null;
        cut = null;
        callbacks = null;
        onEnd = onLoop = null;
        isPlaying = false;
        Unbind();
    }

    void End()
    {
        isPlaying = false;
        nextIsEnd = false;
        onEnd?.Invoke();
    }

    // Everything called from here may move, rewind or dispose this instance, so its state is read again after each call.
    void Advance(float deltaTime)
    {
        var previous = currentFrame;
        currentFrame = previous + deltaTime * resource!.frameRate * speed;
        var reached = currentFrame;
        resource.soundTimeline?.Execute(previous, reached);
        callbacks?.Execute(previous, reached);
        if (cut != null) Repeat(cut.loopStart + cut.loopDuration);
        if (cut != null && currentFrame > cut.start + cut.duration) LeaveCut(cut, currentFrame - (cut.start + cut.duration));
    }

    void Repeat(float loopEnd)
    {
        while (currentFrame > loopEnd && cut is { loopDuration: > 0 } && loopCount < cut.loopCount)
        {
            currentFrame -= cut.loopDuration;
            onLoop?.Invoke();
            loopCount++;
        }
    }

    void LeaveCut(AfterEffectsResource.Cut left, float surplus)
    {
        if (left.nextCutName != null)
        {
            if (resource!.FindCut(left.nextCutName) is { } next)
            {
                cut = next;
                currentFrame = next.start + surplus;
                loopCount = 0;
                return;
            }
            Debug.LogError("auto transition failed. " + left.nextCutName + " is not found.");
        }
        nextIsEnd = true;
        currentFrame = left.start + left.duration - EndTimeEpsilon;
    }
}
