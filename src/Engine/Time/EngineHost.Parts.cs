namespace Engine;

public sealed partial class EngineHost
{
    /// <summary>The rooms of the engine that work in every frame; each adds itself here.</summary>
    void AddParts()
    {
        Add(new TweenPart());
        if (Options.Development) Add(new LayoutWatch());
    }
}
