namespace Engine;

/// <summary>Puts everything away when the program ends.</summary>
sealed class StoragePart() : FramePart(FramePhase.Input)
{
    public override void Step(EngineHost host)
    {
    }

    public override void Quit()
    {
        Preferences.Save();
        Files.Clean();
    }
}
