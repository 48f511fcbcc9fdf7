/*
 * Plays the clips of a list in order, waits if asked, and then starts the loop clip. OnEnable
 * starts CoPlayAnimation as a routine, but only once didSetup has been set to true; OnDisable
 * stops it and returns to the first pose. The running routine is kept so that a new start can end
 * the old one.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.EventPage;

/// <summary>Plays clips one after the other, and one again and again in the end, whenever it is enabled.</summary>
[PageElement]
public sealed class AnimationClipSupporter : PageContentsComponent
{
    [Layout("animation")] ClipPlayer player = null!;
    [Layout] List<Clip> nonLoopAnimationClipList = [];
    [Layout] Clip? loopAnimatoinClip = null;
    [Layout] float waitTimeBeforePlayingLoopAnimation = 0;

    Routine? running;
    bool isReady;

    /// <summary>Nothing plays before this is set.</summary>
    public bool didSetup
    {
        set => isReady = value;
    }

    /// <summary>
    /// With an empty list it goes straight to the loop clip; without a loop clip it ends after the
    /// list.
    /// </summary>
    public IEnumerator CoPlayAnimation()
    {
        foreach (var clip in nonLoopAnimationClipList)
        {
            Play(clip);
            while (player.IsPlaying) yield return null;
        }
        if (loopAnimatoinClip == null) yield break;
        if (waitTimeBeforePlayingLoopAnimation > 0) yield return new WaitSeconds(waitTimeBeforePlayingLoopAnimation);
        // Started once only; the repetition has to come from the clip itself.
        Play(loopAnimatoinClip);
    }

    public void StopSequence()
    {
        running?.Stop();
        running = null;
    }

    public void ResetAnimation()
    {
        // Takes the first clip of the list, or else the loop clip, and does nothing when there is
        // neither.
        if ((nonLoopAnimationClipList.FirstOrDefault() ?? loopAnimatoinClip) is not { } first) return;
        player.Clip = first;
        first.Pose(player.Object, 0);
    }

    protected override void OnEnable()
    {
        // Enabling before setup starts nothing, and setting didSetup later does not make up for
        // it; the component must be enabled again.
        if (!isReady) return;
        // Ends an earlier run first, so that two routines never drive the same player.
        StopSequence();
        running = StartRoutine(CoPlayAnimation());
    }

    protected override void OnDisable()
    {
        player.Stop();
        StopSequence();
        ResetAnimation();
    }

    void Play(Clip clip)
    {
        player.Clip = clip;
        player.Play();
    }
}
