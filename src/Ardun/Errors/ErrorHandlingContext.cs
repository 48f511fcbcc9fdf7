/*
 * Runs posted errors through the registered handlers as a coroutine. PostError makes an ErrorInfo,
 * which the handlers share, and HandlerError starts each accepting handler and waits for it before
 * asking the next. Exceptions logged by the engine enter the same way through PostRuntimeError, as
 * errors of source Runtime.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Ardun;

/// <summary>
/// Where failures are posted that the failing code does not settle itself. The accepting handlers run one after another, by
/// priority, until one consumes the error.
/// </summary>
public static class ErrorHandlingContext
{
    /// <summary>
    /// Sorted by key, so the lowest priority number comes first; handlers of equal priority run in
    /// the order they were added.
    /// </summary>
    static readonly SortedList<int, List<ErrorHandlerBase>> Handlers = [];

    /// <summary>
    /// Runs at the first use of any member, which is why the empty Initialize is enough to start
    /// listening.
    /// </summary>
    static ErrorHandlingContext()
    {
        Log.Written += PostRuntimeError;
        EngineHost.Reset += () =>
        {
            // After a reset the handlers are gone and must be added again.
            Handlers.Clear();
            Log.Written += PostRuntimeError;
        };
    }

    /// <summary>Starts listening to the engine's exceptions.</summary>
    public static void Initialize() { }

    public static void AddHandler(ErrorHandlerBase handler, int priority = 0)
    {
        if (!Handlers.TryGetValue(priority, out var handlers)) Handlers.Add(priority, handlers = []);
        handlers.Add(handler);
    }

    public static void RemoveHandler(ErrorHandlerBase handler)
    {
        foreach (var handlers in Handlers.Values)
        {
            // Returning at once also ends the walk, so a handler that was added twice loses one
            // entry only.
            if (handlers.Remove(handler)) return;
        }
    }

    /// <summary>The operation ends when the handlers are done, so that the poster can wait for the player's decision.</summary>
    public static Operation PostError(string code, string id, Exception? error, ErrorSource source = ErrorSource.Application) =>
        Handlers.Count == 0 ? Operation.Completed : ScriptRunner.Run(HandlerError(code, id, new ErrorInfo(error, source)));

    static IEnumerator HandlerError(string code, string id, ErrorInfo info)
    {
        var unhandled = true;
        // A copy is walked, because handlers may be added or removed while this coroutine waits
        // for one to end.
        foreach (var handler in Handlers.Values.SelectMany(handlers => handlers).ToArray())
        {
            var running = TryStart(handler, code, id, info);
            if (running == null) continue;
            // A handler that has started counts as handling the error, even if it does not consume
            // it.
            unhandled = false;
            yield return running;
            if (info.Consumed) break;
        }
        if (unhandled && info.exception is not OperationCanceledException)
        {
            // Debug writes to the game's own log source and not to the engine's log, so this does
            // not come back through PostRuntimeError.
            Debug.LogError($"Unhandled Error: ({info.source}) {info.exception?.Message}\r\n{info.exception?.StackTrace}");
        }
    }

    /// <summary>
    /// Null means that the handler declined or threw, and the next one gets its turn. This is a
    /// method of its own because C# allows no yield return inside a try with a catch.
    /// </summary>
    static Routine? TryStart(ErrorHandlerBase handler, string code, string id, ErrorInfo info)
    {
        try
        {
            if (!handler.CanHandleError(info)) return null;
            // Cleared before each handler, so that only the one about to run decides whether the
            // chain stops.
            info.Consumed = false;
            return ScriptRunner.StartCoroutine(handler.HandleError(code, id, info));
        }
        catch (Exception error)
        {
            Log.Warning(error.ToString());
            return null;
        }
    }

    static void PostRuntimeError(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Exception) return;
        var error = new EngineException($"{text}\n{stack}");
        // Handlers run as coroutines on the main thread, so an exception logged on another thread
        // is posted there first.
        if (MainThread.IsCurrent) PostError("", "", error, ErrorSource.Runtime);
        else MainThread.Post(() => PostError("", "", error, ErrorSource.Runtime));
    }
}
