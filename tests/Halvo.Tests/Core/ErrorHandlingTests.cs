/*
 * Checks the way of an error through the registered handlers and the way of log entries through a
 * listener to its appenders. PostError runs the handlers as coroutines, so the first test waits
 * for the returned operation before it looks at the steps. Exceptions that the engine reports
 * enter the same chain with the source Runtime. Handler writes down when it starts and ends and
 * can refuse, fail or consume, while logged collects what reaches the debug log.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using Ardun;
using Ardun.Diagnostics;
using Engine;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class ErrorHandlingTests : HostTest
{
    readonly List<string> logged = [];

    public ErrorHandlingTests() => Debug.source.MessageReceived += (text, _, type) => logged.Add($"{type}: {text}");

    [Fact]
    public void HandlersRunOneAfterAnotherByPriorityUntilOneConsumes()
    {
        // Without handlers there is nothing to wait for, so the shared completed operation comes
        // back. The check of logged at the end covers this post too.
        Assert.Same(Operation.Completed, ErrorHandlingContext.PostError("", "", new IOException()));
        var steps = new List<string>();
        ErrorHandlingContext.AddHandler(new Handler(steps, "last"), 20);
        ErrorHandlingContext.AddHandler(new Handler(steps, "consumes") { Consumes = true }, 10);
        // Handlers without a priority run before 10 and 20, and in the order they were added:
        // "fails" comes before "first" although both were added after "last".
        ErrorHandlingContext.AddHandler(new Handler(steps, "fails") { Fails = true });
        ErrorHandlingContext.AddHandler(new Handler(steps, "refuses") { Refuses = true });
        ErrorHandlingContext.AddHandler(new Handler(steps, "first"));

        var posted = ErrorHandlingContext.PostError("503", "id", new IOException("x"), ErrorSource.Service);
        Wait(() => posted.IsCompleted);
        Errors.Clear();
        // The exception of "fails" does not stop the chain, but comes back as a Runtime error that
        // runs through the handlers as well; those steps are filtered out. "last" is missing
        // because "consumes" ended the chain.
        Assert.Equal(["fails 503 id Service", "first 503 id Service", "first ends", "consumes 503 id Service", "consumes ends"], steps.FindAll(step => !step.Contains("Runtime")));
        Assert.Empty(logged);
    }

    [Fact]
    public void ErrorThatNobodyTakesIsLoggedUnlessItIsACancellation()
    {
        var handler = new Handler([], "gone");
        ErrorHandlingContext.AddHandler(handler);
        ErrorHandlingContext.RemoveHandler(handler);
        ErrorHandlingContext.PostError("", "", new OperationCanceledException());
        Assert.Empty(logged);
        // No source is given, so the text names Application.
        ErrorHandlingContext.PostError("", "", new IOException("lost"));
        Assert.StartsWith("Error: Unhandled Error: (Application) lost\r\n", Assert.Single(logged));
    }

    [Fact]
    public void EngineExceptionsArriveAsRuntimeErrors()
    {
        var steps = new List<string>();
        ErrorHandlingContext.AddHandler(new Handler(steps, "taken"));
        Log.Exception(new IOException("hook"));
        Errors.Clear();
        // Code and id are empty, which leaves three spaces in a row. The step is there without
        // waiting, as it is written before the handler's first yield.
        Assert.Equal(["taken   Runtime"], steps);
    }

    [Fact]
    public void ListenerPassesEachChosenEntryOnce()
    {
        var appender = new Appender();
        var errors = 0;
        var listener = new LogListener();
        listener.RegisterSource(Debug.source);
        listener.RegisterAppender(appender);
        listener.OnError += (_, _, _) => errors++;
        // Until logLevel is set, errors are not passed on, so this must show up neither in the
        // entries nor in the count.
        Debug.LogError("before the mask is set");
        listener.logLevel = LogType.Error | LogType.Exception;
        Debug.LogWarning("below");
        Debug.LogError("a");
        // Same text and same empty trace as the line before, so it is dropped; the next one
        // differs in its trace and passes.
        Debug.LogErrorFormat("{0}", "a");
        Debug.LogError("a", "elsewhere");
        Debug.LogException(new IOException("b"));
        Assert.Equal(["E a ", "E a elsewhere", "X System.IO.IOException: b "], appender.Entries);
        Assert.Equal(3, errors);
        // Also forgets what was already passed, so the same "a" comes through once more.
        listener.ClearLog();
        Debug.LogError("a");
        Assert.Equal(["E a "], appender.Entries);
    }

    sealed class Handler(List<string> steps, string name) : ErrorHandlerBase
    {
        public bool Refuses { get; init; }

        public bool Fails { get; init; }

        public bool Consumes { get; init; }

        public override bool CanHandleError(ErrorInfo info) => !Refuses;

        public override IEnumerator HandleError(string code, string id, ErrorInfo info)
        {
            steps.Add($"{name} {code} {id} {info.source}");
            yield return null;
            // Must not throw for Runtime errors: its own exception returns as one, and failing
            // again would raise a new error each time.
            if (Fails && info.source != ErrorSource.Runtime) throw new IOException("handler");
            if (info.source != ErrorSource.Runtime) steps.Add(name + " ends");
            if (Consumes) info.Consume();
        }
    }

    sealed class Appender : ILogAppender
    {
        public List<string> Entries { get; } = [];

        public void ClearLog() => Entries.Clear();

        public void Log(string condition, string stackTrace) => Entries.Add($"L {condition} {stackTrace}");

        public void LogAssert(string condition, string stackTrace) => Entries.Add($"A {condition} {stackTrace}");

        public void LogWarning(string condition, string stackTrace) => Entries.Add($"W {condition} {stackTrace}");

        public void LogError(string condition, string stackTrace) => Entries.Add($"E {condition} {stackTrace}");

        public void LogException(string condition, string stackTrace) => Entries.Add($"X {condition} {stackTrace}");
    }
}
