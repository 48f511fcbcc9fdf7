/*
 * Throws an AssertFailedException whose trace starts at the caller of Assert.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Ardun.Diagnostics;

/// <summary>Checks that only exist in a developer's build.</summary>
public static class Dbg
{
    /// <summary>
    /// Without either symbol the compiler drops the call and its arguments, so the condition must
    /// not do needed work.
    /// </summary>
    [Conditional("DEBUG"), Conditional("IS_DEBUG")]
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Assert(bool expected, string message)
    {
        if (!expected) throw new AssertFailedException(message, framesToSkip: 1);
    }
}
