namespace Ardun.Diagnostics;

/// <summary>What the game logs through <c>Debug</c>, independent of the engine's own log.</summary>
public sealed class EngineReleaseLogSource : ILogSource
{
    public event LogMessageReceived? MessageReceived;

    public void DispatchLogMessageReceived(string condition, string stackTrace, LogType type) =>
        MessageReceived?.Invoke(condition, stackTrace, type);
}
