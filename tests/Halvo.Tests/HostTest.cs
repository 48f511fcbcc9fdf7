using System;
using System.Collections.Generic;
using Engine;
using Xunit;

namespace Halvo.Tests;

/// <summary>A test with a host stepped by hand. Errors in the engine's log fail it unless it takes them out.</summary>
public abstract class HostTest : IDisposable
{
    protected HostTest(HostOptions? options = null) => Host = Start(options ?? new HostOptions { Graphics = false });

    protected EngineHost Host { get; private set; }

    /// <summary>What a killed program leaves behind is found by the next one: nothing is ended properly.</summary>
    protected void KillAndStart() => Host = Start(Host.Options);

    EngineHost Start(HostOptions options)
    {
        var host = new EngineHost(options);
        Log.Written += (text, stack, kind) =>
        {
            if (kind >= LogKind.Error) Errors.Add(text + "\n" + stack);
            else if (kind == LogKind.Warning) Warnings.Add(text);
        };
        return host;
    }

    protected List<string> Errors { get; } = [];

    protected List<string> Warnings { get; } = [];

    protected void Frames(int count)
    {
        for (var i = 0; i < count; i++) Host.Step();
    }

    protected void Wait(Func<bool> condition, float seconds = 10) => Assert.True(Host.StepUntil(condition, seconds), "waited in vain");

    public virtual void Dispose()
    {
        Host.Dispose();
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));
        GC.SuppressFinalize(this);
    }
}
