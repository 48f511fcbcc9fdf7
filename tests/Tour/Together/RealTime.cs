using System;
using System.Diagnostics;
using System.Threading;
using Engine;

namespace Tour.Together;

/// <summary>Holds the frames back, so that programs that play with each other live in the same time.</summary>
sealed class RealTime : Component
{
    readonly long began = Stopwatch.GetTimestamp();
    double played;

    public static void Keep() => World.KeepAlive(new SceneObject("RealTime").Add<RealTime>().Object);

    protected override void OnUpdate()
    {
        played += Time.UnscaledDelta;
        var ahead = played - Stopwatch.GetElapsedTime(began).TotalSeconds;
        if (ahead > 0) Thread.Sleep(TimeSpan.FromSeconds(ahead));
        // What a slow frame has lost is not made up for.
        else played -= ahead;
    }
}
