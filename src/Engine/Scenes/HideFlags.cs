/*
 * Bit flags carried by each EngineObject; several can be combined.
 */
using System;

namespace Engine;

[Flags]
public enum HideFlags
{
    None = 0,
    Hidden = 1,
    NotSaved = 4,
    NotUnloaded = 32,
}
