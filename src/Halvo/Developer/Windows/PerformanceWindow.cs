/*
 * Sets two gauges below each other, the upper for frame times and the lower for the answer times
 * held by NetworkLatencyWatcher.Current, read on each Update. Without a frame watcher from
 * outside, the upper gauge makes its own.
 */
namespace Halvo;

/// <summary>How long frames and the server's answers take: the average and the longest.</summary>
public sealed class PerformanceWindow : DebugUiPanel
{
    readonly DebugUiDualGauge _apiTimeGauge = new(50, 2000, 100, 18, true);

    public PerformanceWindow(FrameTimeWatcher? frameTimeWatcher) : base(Unbounded, Unbounded, true, true, false)
    {
        AddChildAuto(new DebugUiText("CPU:", 14, 50, 18, false, false));
        AddChildAuto(new FrameTimeGauge(100, 18, frameTimeWatcher));
        BreakLine();
        AddChildAuto(new DebugUiText("API:", 14, 50, 18, false, false));
        AddChildAuto(_apiTimeGauge);
        AdjustSize();
    }

    protected override void Update()
    {
        // A time of 0.3 is shown as 300, to fit the scale from 50 to 2000. While there is no
        // watcher the last values stay.
        if (NetworkLatencyWatcher.Current is { } watcher) (_apiTimeGauge.primaryValue, _apiTimeGauge.secondaryValue) = (watcher.averageApiTime * 1000, watcher.maxApiTime * 1000);
    }
}
