using System;
using Engine;

namespace Halvo;

/// <summary>Yielded to wait for some seconds, for a moment of the game's clock or for a condition.</summary>
public sealed class UserWait : CustomWait
{
    readonly Func<bool>? untilFunc;
    readonly double until;
    readonly bool inRealTime;

    public UserWait(float seconds, bool inRealTime = false)
    {
        this.inRealTime = inRealTime;
        until = Now + seconds;
    }

    public UserWait(DateTime until) : this((float)(until - SyncTime.now).TotalSeconds, inRealTime: true) { }

    public UserWait(Func<bool> untilFunc) => this.untilFunc = untilFunc;

    public override bool KeepWaiting => untilFunc != null ? !untilFunc() : Now < until;

    double Now => inRealTime ? Time.Real : Time.Now;
}
