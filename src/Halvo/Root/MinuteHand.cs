using System;
using System.Collections.Generic;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>Tells all that is seen and follows the clock when a minute has begun.</summary>
sealed class MinuteHand
{
    const float Pause = 1;

    readonly Predicate<IFollowsClock> hasFollowed;
    List<IFollowsClock> followers = [];
    DateTime now;
    long minute;
    float sinceLook;

    public MinuteHand() => hasFollowed = Tell;

    public void Update()
    {
        if ((sinceLook += Time.UnscaledDelta) < Pause) return;
        sinceLook = 0;
        now = DateTimeUtil.Now;
        if (now.Ticks / TimeSpan.TicksPerMinute is var begun && begun != minute)
        {
            minute = begun;
            followers = World.FindAll<IFollowsClock>();
        }
        if (followers.Count > 0) followers.RemoveAll(hasFollowed);
    }

    bool Tell(IFollowsClock follower)
    {
        // What comes back later looks at the clock itself.
        if (follower is Component { IsActiveAndEnabled: false }) return true;
        try
        {
            return follower.FollowClock(now);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return true;
        }
    }
}
