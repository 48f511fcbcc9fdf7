using System.Collections.Generic;

namespace Engine;

/// <summary>What has come from the platform since the last frame. Tests add their own records.</summary>
public sealed class RawInput
{
    readonly List<InputRecord> waiting = [];
    readonly List<InputRecord> records = [];

    /// <summary>The records of this frame, in the order in which they happened.</summary>
    public IReadOnlyList<InputRecord> Records => records;

    /// <summary>Takes part in the next frame.</summary>
    public void Post(in InputRecord record) => waiting.Add(record);

    internal void BeginFrame()
    {
        records.Clear();
        records.AddRange(waiting);
        waiting.Clear();
    }
}
