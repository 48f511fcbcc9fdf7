using System;

namespace Ardun;

/// <summary>What a routine yields to report how far it has come, with an optional value that is looked at as if yielded itself.</summary>
public sealed class Progress(float progress)
{
    public float Value { get; set; } = Math.Clamp(progress, 0f, 1f);

    public object? Current { get; set; }
}
