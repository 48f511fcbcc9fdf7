using System;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>The time for which the present thread has had a processor. Stands still where the system does not tell it.</summary>
static class ThreadClock
{
    const int ThreadTime = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && Read(ThreadTime, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int Read(int clock, out TimeSpec time);

    struct TimeSpec
    {
        public long Seconds;
        public long Nanoseconds;
    }
}
