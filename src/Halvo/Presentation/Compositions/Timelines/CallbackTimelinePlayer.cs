/*
 * Calls actions pinned to frames as time passes, for code without a composition: UpdatePerFrame of
 * the base moves the frame and hands the step to Execute.
 */
using System;

namespace Halvo;

public sealed class CallbackTimelinePlayer : TimelinePlayer<CallbackTimeline>
{
    /// <summary>Drives a timeline of somebody else, to which it adds nothing.</summary>
    public CallbackTimelinePlayer(CallbackTimeline timeline, float frameRate = 30) : base(timeline, frameRate, isMine: false)
    {
    }

    public CallbackTimelinePlayer(bool loop = false, float frameRate = 30) : base(new CallbackTimeline(loop), frameRate, isMine: true)
    {
    }

    public CallbackTimelinePlayer Add(int frame, Action? callback)
    {
        // Own is null for a timeline handed in and after Dispose; the callback is then dropped.
        Own?.Add(frame, callback);
        return this;
    }

    public void SetFrame(float value) => frame = value;

    protected override void Execute(CallbackTimeline timeline, float previous, float current) => timeline.Execute(previous, current);
}
