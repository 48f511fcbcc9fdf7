using System;
using System.IO;
using Engine;
using Halvo;
using Halvo.App;
using Halvo.Desktop;

namespace Tour;

/// <summary>The bare engine with the sample layouts and everything they use.</summary>
public static class Samples
{
    public static EngineHost Open(HostOptions options)
    {
        var host = new EngineHost(options with { Content = Folders.Content });
        Composition.Register();
        GameTextStyles.Set();
        LayoutTypes.Register(typeof(GameTextStyles).Assembly);
        LayoutTypes.Register(typeof(Samples).Assembly);
        Layouts.Open(Folders.Layouts, Path.Combine(AppContext.BaseDirectory, "Samples"));
        return host;
    }
}
