using System;
using System.Collections.Generic;

namespace Engine.Tests;

/// <summary>A test with a host stepped by hand. Errors in the log fail the test unless it expects them.</summary>
public abstract class HostTest : IDisposable
{
    protected HostTest(HostOptions? options = null)
    {
        Host = new EngineHost(options ?? new HostOptions { Graphics = false });
        Log.Written += (text, stack, kind) =>
        {
            if (kind >= LogKind.Error) Errors.Add(text + "\n" + stack);
        };
    }

    protected EngineHost Host { get; }

    protected List<string> Errors { get; } = [];

    protected void Frames(int count)
    {
        for (var i = 0; i < count; i++) Host.Step();
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        Xunit.Assert.Empty(Errors);
        GC.SuppressFinalize(this);
    }
}
