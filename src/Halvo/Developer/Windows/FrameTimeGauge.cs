namespace Halvo;

/// <summary>The average frame and the longest one, in milliseconds.</summary>
public sealed class FrameTimeGauge : DebugUiDualGauge
{
    const float LongestShown = 66.667f;

    readonly FrameTimeWatcher _watcher;
    readonly bool _watcherIsMine;

    /// <param name="width">Of the control.</param>
    /// <param name="height">Of the control.</param>
    /// <param name="watcher">Updated by its owner; without one the gauge watches itself.</param>
    public FrameTimeGauge(float width, float height, FrameTimeWatcher? watcher) : base(0, LongestShown, width, height, true) =>
        (_watcher, _watcherIsMine) = (watcher ?? new FrameTimeWatcher(60, 16), watcher == null);

    protected override void OnEnable()
    {
        if (_watcherIsMine) _watcher.Reset();
    }

    protected override void Update()
    {
        if (_watcherIsMine) _watcher.Update(null);
        (primaryValue, secondaryValue) = (_watcher.averageFrameTime * 0.001f, _watcher.maxFrameTime * 0.001f);
    }
}
