using Engine;

namespace Ardun.Data;

public static class ApplicationData
{
    static ApplicationData() => EngineHost.Reset += SessionData.Clear;

    /// <summary>What describes the running session; never written to disk.</summary>
    public static ApplicationDataContainter SessionData { get; } = new();
}
