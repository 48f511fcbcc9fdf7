using System;
using System.IO;
using Engine;
using Halvo.Desktop;

namespace Tour;

/// <summary>The bare engine with the sample layouts and everything they use.</summary>
public static class Samples
{
    public static EngineHost Open(HostOptions options)
    {
        var host = new EngineHost(options with { Content = Folders.Content });
        LayoutTypes.Register(typeof(Samples).Assembly);
        Stage.OpenLayouts(Path.Combine(AppContext.BaseDirectory, "Samples"));
        return host;
    }
}
