/*
 * Starts motions on the skeleton's animation state and reports when they end. A key is turned into
 * a name, and PlayInternal starts it, both for callers and for the random loop; callers' requests
 * end that loop first. Listen hooks OnCompleted to the state, which calls the one-time callbacks
 * and then lets the random loop go on. TakeMotions has to run for a new look before names and
 * durations are of use.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class HalvoSpineAvatar
{
    /// <summary>
    /// Lengths of the listed motions that the skeleton has. ReloadRunTimeAnimationNames fills its
    /// time with them: 3 seconds and idles of 1.2 leave 1.8, 0.6 and -0.6, so three are queued.
    /// </summary>
    readonly Dictionary<string, float> durations = [];
    /// <summary>
    /// Played in place of a motion that the skeleton lacks; null if it has none of the listed ones.
    /// </summary>
    string? firstRecorded;
    string runAnimationName = "";
    bool isSkillPlaying;
    OnAnimationCompletedDelegate? onCompletedOneTime;
    /// <summary>
    /// Kept apart from the callers' callbacks, because PlayInternal drops this one whenever it
    /// starts a motion, while theirs stay until a completion or a stop.
    /// </summary>
    OnAnimationCompletedDelegate? onRandomCompletedOneTime;

    public delegate void OnAnimationCompletedDelegate();

    /// <summary>Motions that go by another name for this figure.</summary>
    public IReadOnlyDictionary<string, string>? overrideAnimationMapper { get; set; }

    public void SetOverrideAnimationMapper(IReadOnlyDictionary<string, string>? map) => overrideAnimationMapper = map;

    /// <summary>Until the exit only motions start that are allowed to.</summary>
    public void OnEnterSkillPlaying() => isSkillPlaying = true;

    public void OnExitSkillPlaying() => isSkillPlaying = false;

    /// <summary>Empty for a key that nobody knows.</summary>
    public string GetAnimationName(string animationKey)
    {
        // The figure's own names win over the common ones; the run name is asked last, as it comes
        // from the master.
        if (overrideAnimationMapper?.TryGetValue(animationKey, out var name) == true) return name;
        if (AnimationMapper.commonMapper.TryGetValue(animationKey, out name)) return name;
        if (animationKey == AnimationMapper.Key_run) return runAnimationName;
        Debug.LogError("モーションキー未定義:" + animationKey);
        return "";
    }

    /// <summary>Plays what a key of <see cref="AnimationMapper"/> stands for.</summary>
    public TrackEntry? PlayAnimationWithKey(string animationKey, bool loop = false, bool shouldPlayWhileSkillPlaying = false, OnAnimationCompletedDelegate? completedOneTime = null) =>
        PlayAnimationWithName(GetAnimationName(animationKey), loop, shouldPlayWhileSkillPlaying, completedOneTime);

    /// <summary>Null when nothing may start now. A motion that is running already goes on, and the callback is not taken.</summary>
    public TrackEntry? PlayAnimationWithName(string animationName, bool loop = false, bool shouldPlayWhileSkillPlaying = false, OnAnimationCompletedDelegate? completedOneTime = null)
    {
        // The loop ends even if the request is refused below.
        EndRandomLoop();
        return PlayInternal(animationName, loop, shouldPlayWhileSkillPlaying, completedOneTime);
    }

    public void StopAnimation()
    {
        if (skeletonAnimation?.State is { } state)
        {
            state.Clear();
            skeletonAnimation.Skeleton!.SetToSetupPose();
        }
        // Waiting callbacks are dropped without being called.
        onCompletedOneTime = null;
        EndRandomLoop();
    }

    TrackEntry? PlayInternal(string name, bool loop, bool allowed, OnAnimationCompletedDelegate? completed)
    {
        if (isSkillPlaying && !allowed || skeletonAnimation?.State is not { } state) return null;
        if (state.Current is { IsComplete: false } running && running.Name == name) return running;
        // Removing before adding keeps a callback from being called twice: A and B plus A again
        // gives B and A. Null changes nothing.
        onCompletedOneTime = (onCompletedOneTime - completed) + completed;
        onRandomCompletedOneTime = null;
        // A motion that the figure lacks must not leave anybody waiting.
        return state.Set(name, loop) ?? (firstRecorded == null ? null : state.Set(firstRecorded, loop));
    }

    void OnCompleted(TrackEntry entry)
    {
        // Emptied before the call, so that a callback can start another motion and register for
        // its end.
        var completed = onCompletedOneTime;
        onCompletedOneTime = null;
        completed?.Invoke();
        onRandomCompletedOneTime?.Invoke();
    }

    void TakeMotions(AvatarMasterData master, SkeletonData skeleton)
    {
        idleNames = master.avatarIdleMotionNames ?? [];
        dyingNames = master.avatarDyingMotionNames ?? [];
        readyNames = master.avatarReadyMotionNames ?? [];
        characterIdleNames = master.avatarCharacterIdleMotionNames ?? [];
        runAnimationName = master.avatarRunMotionName ?? "";
        durations.Clear();
        firstRecorded = null;
        foreach (var motion in skeleton.Motions)
        {
            // Other motions can still be played by name, but have no duration here.
            if (!Array.Exists([idleNames, dyingNames, readyNames, characterIdleNames], names => names.Contains(motion.Name))) continue;
            durations[motion.Name] = motion.Duration;
            firstRecorded ??= motion.Name;
        }
    }
}
