using Ardun.Diagnostics;

namespace Halvo;

/// <summary>The log line by line; below it the latest errors with the places they come from.</summary>
public sealed class LogStateWindow : DebugUiWindow
{
    const LogType Everything = LogType.Log | LogType.Assert | LogType.Warning | LogType.Error | LogType.Exception;
    const LogType Errors = LogType.Assert | LogType.Error | LogType.Exception;
    const float Width = 760;

    readonly GameLog _log = new();

    /// <param name="uiManager">Measures the title.</param>
    /// <param name="errorButton">Appears when something has gone wrong.</param>
    public LogStateWindow(DebugUiManager uiManager, DebugUiButton errorButton) : base(uiManager, "Log")
    {
        var lines = new DebugUiLogWindow(13, 16, 18, Width);
        var errors = new DebugUiText("", 12, Width, 130, false, true);
        AddChildAuto(lines);
        BreakLine();
        AddChildAuto(errors);
        Listen(Everything, new LogLines(lines));
        Listen(Errors, new DebugUiLogAppender(errorButton, errors));
    }

    public override void Dispose()
    {
        _log.Dispose();
        base.Dispose();
    }

    void Listen(LogType level, ILogAppender appender)
    {
        var listener = new LogListener { logLevel = level, suppressDuplicateLog = false };
        listener.RegisterAppender(appender);
        listener.RegisterSource(_log);
    }
}
