namespace Engine;

public sealed partial class EngineHost
{
    /// <summary>The rooms of the engine that work in every frame; each adds itself here.</summary>
    void AddParts()
    {
        Add(new TweenPart());
        Add(new AnimationPart());
        Add(new PlatformPart());
        Add(new ParticlePart());
        Add(new PointerPart());
        Add(new DrawPart());
        Add(new PresentPart());
        Add(new StoragePart(Options.Content));
        Add(new AudioPart(Options.Window));
        Add(new InterfacePart(Options.Graphics));
        if (Options.Development) Add(new LayoutWatch());
    }
}
