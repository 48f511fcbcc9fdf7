using System;
using Engine;
using Tour;

namespace Bench;

/// <summary>Measures whole frames: the swap is included, and the picture is complete when the time is taken.</summary>
static class Frames
{
    static readonly HostOptions window = new() { Window = true, Title = "bench" };

    /// <summary>The engine with a window, and the game's content if a folder is named.</summary>
    public static EngineHost Open(string content = "") => Check(new EngineHost(window with { Content = content }));

    /// <summary>The same with the sample pages of the tour; without pictures only the engine's own work is left.</summary>
    public static EngineHost OpenSamples(bool pictures = true) => pictures ? Check(Samples.Open(window)) : Watch(Samples.Open(new HostOptions { Graphics = false }));

    public static void Measure(this Table table, string what, EngineHost host, params (string Name, double Value, string Unit)[] more)
    {
        // A visitor looks only at what he keeps.
        host.DrawsPicture = true;
        void Frame()
        {
            host.Step();
            host.FinishPicture();
        }
        Frame();
        var calls = host.DrawCalls;
        Frame();
        table.Measure(what, Frame, more: [("draw calls", host.DrawCalls - calls, ""), .. more]);
    }

    static EngineHost Check(EngineHost host)
    {
        if (host.GraphicsError != null) throw new InvalidOperationException(host.GraphicsError);
        return Watch(host);
    }

    /// <summary>Errors would make any figure worthless.</summary>
    static EngineHost Watch(EngineHost host)
    {
        Log.Written += (text, stack, kind) =>
        {
            if (kind >= LogKind.Error) Console.Error.WriteLine($"{text}\n{stack}");
        };
        return host;
    }
}
