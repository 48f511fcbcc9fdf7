using System;
using Ardun;

namespace Halvo;

/// <summary>A room's connection to the server. It has no room yet, so nothing is sent.</summary>
public sealed class BattleMatchingLogic : IDisposable
{
    public bool disposed { get; private set; }

    public Operation RequestEmoticon(int emoticonType) => Operation.Completed;

    public void Dispose() => disposed = true;
}
