using System;
using Engine;
using Halvo;
using Halvo.App;
using Halvo.Desktop;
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

    /// <summary>What all screens share, without any screen: parts of the game can be made by hand.</summary>
    public static EngineHost OpenGame()
    {
        var host = Open(Folders.Content);
        StartGame();
        return host;
    }

    public static void StartGame()
    {
        // As the program does: this machine may have no network at all.
        Device.ServerIsLocal = true;
        GameTextStyles.Set();
        LayoutTypes.Register(typeof(GameTextStyles).Assembly);
        Layouts.Open(Folders.Layouts);
        BaseScene.Start();
    }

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
