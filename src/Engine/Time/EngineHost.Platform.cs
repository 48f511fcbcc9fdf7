namespace Engine;

public sealed partial class EngineHost
{
    /// <summary>What the player or a test did in this frame.</summary>
    public RawInput Input { get; } = new();

    public IPlatform Platform { get; private set; } = new HeadlessPlatform();

    void ResetDrawing()
    {
        Screen.Reset(Options.Width, Options.Height);
        Camera.Reset();
        Renderables.Reset();
    }
}
