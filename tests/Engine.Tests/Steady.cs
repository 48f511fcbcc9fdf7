using System;

namespace Engine.Tests;

/// <summary>Work that is done again and again, such as the frames of a screen at rest.</summary>
static class Steady
{
    /// <summary>
    /// The bytes that this thread allocates for it every time. The runtime adds some of its own now and then, when one of its tables
    /// grows or a full collection has emptied the shared pools.
    /// </summary>
    public static long Cost(Action work)
    {
        var least = long.MaxValue;
        for (var time = 0; time < 5 && least > 0; time++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
