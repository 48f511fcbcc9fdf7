using System;
using System.Collections;
using Engine;

namespace Ardun;

/// <summary>The hidden host that outlives every screen; the routines of all operations run on it.</summary>
public static class ScriptRunner
{
    static CoroutineHost? host;

    static ScriptRunner() => EngineHost.Reset += () => host = null;

    static CoroutineHost Host => host ??= CreateHost();

    public static Operation Run(IEnumerator routine) => Host.Run(routine);

    public static Operation Run(IEnumerator routine, CancellationToken cancellationToken) => Host.Run(routine, cancellationToken);

    public static Operation<TResult> Run<TResult>(IEnumerator routine) => Host.Run<TResult>(routine);

    public static Operation<TResult> Run<TResult>(IEnumerator routine, CancellationToken cancellationToken) =>
        Host.Run<TResult>(routine, cancellationToken);

    /// <summary>Starts a plain routine that must outlive its caller and needs no operation.</summary>
    public static Routine StartCoroutine(IEnumerator routine)
    {
        var host = Host;
        if (host.IsGone()) throw new InvalidOperationException("ScriptRunner has already been shutdown.");
        return host.StartRoutine(routine);
    }

    static CoroutineHost CreateHost()
    {
        var runner = new SceneObject("adn_ScriptRunner") { HideFlags = HideFlags.Hidden | HideFlags.NotSaved | HideFlags.NotUnloaded };
        World.KeepAlive(runner);
        return runner.Add<CoroutineHost>();
    }

    sealed class CoroutineHost : Component;
}
