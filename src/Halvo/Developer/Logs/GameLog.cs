/*
 * Joins the engine's log and the game's Debug source into one event, raised through
 * MainThread.Post.
 */
using System;
using Ardun.Diagnostics;
using Engine;

namespace Halvo;

/// <summary>All that engine and game log, told on the main thread.</summary>
sealed class GameLog : ILogSource, IDisposable
{
    readonly EngineLogSource _engine = new();

    public GameLog()
    {
        _engine.MessageReceived += Pass;
        Debug.source.MessageReceived += Pass;
    }

    public event LogMessageReceived? MessageReceived;

    public void Dispose()
    {
        _engine.Dispose();
        // The static source outlives this object and would otherwise go on calling it.
        Debug.source.MessageReceived -= Pass;
    }

    /// <summary>
    /// Subscribers are looked up when the posted action runs, not when the message arrives.
    /// </summary>
    void Pass(string condition, string stackTrace, LogType type) => MainThread.Post(() => MessageReceived?.Invoke(condition, stackTrace, type));
}
