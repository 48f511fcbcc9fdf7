using System;

namespace Engine;

internal enum SequencePlace
{
    End,
    Mark,
    Time,
}

/// <summary>A tween, a callback or a wait at its place in a timeline.</summary>
internal sealed class SequenceItem(SequencePlace place)
{
    public SequencePlace Place { get; } = place;

    public double Time { get; init; }

    public Tween? Tween { get; init; }

    public Action? Action { get; init; }

    public int Index { get; set; }

    public double Start { get; set; }

    public double Length { get; set; }

    public double Speed { get; set; } = 1;

    /// <summary>The callback has run in this pass.</summary>
    public bool Called { get; set; }

    public double End => Start + Length;

    /// <summary>The item's own time at a moment of the timeline.</summary>
    public double At(double moment) => Math.Max(0, moment - Start) * Speed;
}
