using System;
using Engine;

namespace Bench;

/// <summary>Measures whole frames: the swap is included, and the picture is complete when the time is taken.</summary>
static class Frames
{
    public static EngineHost Open(string content = "")
    {
        var host = new EngineHost(new HostOptions { Window = true, Title = "bench", Content = content });
        return host.GraphicsError == null ? host : throw new InvalidOperationException(host.GraphicsError);
    }

    public static void Measure(this Table table, string what, EngineHost host, params (string Name, double Value, string Unit)[] more)
    {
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
}
