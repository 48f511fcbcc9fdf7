using System;

namespace Halvo;

/// <summary>Drives a timeline from elapsed time, for code that has no composition.</summary>
public abstract class TimelinePlayer<TTimeline>(TTimeline timeline, float frameRate, bool isMine) : IPerFrameUpdatable
    where TTimeline : class
{
    TTimeline? driven = timeline;

    /// <summary>The timeline if this player made it and may add to it.</summary>
    protected TTimeline? Own => isMine ? driven : null;

    /// <summary>Setting it fires nothing.</summary>
    public float frame { get; set; }

    public bool IsDisposed => driven == null;

    public void SetCurrentFrame(float value) => frame = value;

    public void UpdatePerFrame(float deltaTime)
    {
        if (driven == null) return;
        var previous = frame;
        frame = previous + frameRate * deltaTime;
        Execute(driven, previous, frame);
    }

    public void Dispose()
    {
        driven = null;
        GC.SuppressFinalize(this);
    }

    protected abstract void Execute(TTimeline timeline, float previous, float current);
}
