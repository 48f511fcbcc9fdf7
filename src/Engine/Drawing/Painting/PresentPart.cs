namespace Engine;

/// <summary>Shows the finished picture and frees what is out of use on the device.</summary>
sealed class PresentPart() : FramePart(FramePhase.Present)
{
    public override void Step(EngineHost host) => host.Stage?.Present();
}
