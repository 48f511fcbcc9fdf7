namespace Engine;

/// <summary>First part of a frame: notices and input from the window.</summary>
sealed class PlatformPart() : FramePart(FramePhase.Input)
{
    public override void Step(EngineHost host)
    {
        host.Platform.Pump(host);
        host.Stage?.Fit();
        host.Input.BeginFrame();
    }
}
