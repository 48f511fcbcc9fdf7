/*
 * Levels as single bits, so that LogListener can combine them in a mask.
 */
using System;

namespace Ardun.Diagnostics;

[Flags]
public enum LogType
{
    None = 0,
    Log = 1,
    Assert = 2,
    Warning = 4,
    Error = 8,
    Exception = 16,
}
