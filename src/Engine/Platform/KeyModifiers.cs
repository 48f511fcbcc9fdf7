using System;

namespace Engine;

[Flags]
public enum KeyModifiers : byte
{
    None = 0,
    Shift = 1,
    Control = 2,
    Alt = 4,
    /// <summary>Windows or command key.</summary>
    System = 8,
}
