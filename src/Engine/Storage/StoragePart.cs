namespace Engine;

/// <summary>Opens the built-in assets and puts everything away when the program ends.</summary>
sealed class StoragePart : FramePart
{
    public StoragePart(string content) : base(FramePhase.Input)
    {
        Bundle.UnloadAll(destroyAssets: true);
        BundleFetch.Reset();
        Assets.Open(content);
    }

    public override void Step(EngineHost host)
    {
    }

    public override void Quit()
    {
        Preferences.Save();
        Bundle.UnloadAll(destroyAssets: false);
        Assets.Close();
        Files.Clean();
    }
}
