/*
 * Listens to the engine's log from construction until Dispose and raises each entry again with its
 * kind translated to a LogType. Without Dispose the engine's event keeps holding this object.
 */
using System;
using Engine;

namespace Ardun.Diagnostics;

/// <summary>What the engine logs, for a listener.</summary>
public sealed class EngineLogSource : ILogSource, IDisposable
{
    public EngineLogSource() => Log.Written += Pass;

    public event LogMessageReceived? MessageReceived;

    public void Dispose() => Log.Written -= Pass;

    void Pass(string text, string stack, LogKind kind) => MessageReceived?.Invoke(text, stack, kind switch
    {
        LogKind.Info => LogType.Log,
        LogKind.Warning => LogType.Warning,
        LogKind.Error => LogType.Error,
        _ => LogType.Exception,
    });
}
