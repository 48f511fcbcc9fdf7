using System;

namespace Ardun.Runtime.Serialization;

/// <summary>What a message is formatted for.</summary>
[Flags]
public enum FormatterStates
{
    None = 0,

    /// <summary>Somebody on another machine.</summary>
    Remoting = 16,
}
