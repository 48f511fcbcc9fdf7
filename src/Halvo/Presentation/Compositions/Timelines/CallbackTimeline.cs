using System;

namespace Halvo;

public sealed class CallbackTimeline(bool loop = false) : EventTimeline<Action?>(loop)
{
    public new CallbackTimeline Add(int frame, Action? callback)
    {
        base.Add(frame, callback);
        return this;
    }

    /// <summary>A callback that fails ends the step; its error reaches the caller.</summary>
    public void Execute(float prevFrame, float currentFrame)
    {
        for (var i = FindFired(prevFrame, currentFrame, -1); i >= 0; i = FindFired(prevFrame, currentFrame, i)) ValueAt(i)?.Invoke();
    }
}
