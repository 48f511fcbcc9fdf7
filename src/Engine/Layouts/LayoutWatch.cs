namespace Engine;

/// <summary>Reads changed layouts again while developers have the program open.</summary>
internal sealed class LayoutWatch() : FramePart(FramePhase.Input)
{
    double next;

    public override void Step(EngineHost host)
    {
        if (Time.Real < next) return;
        next = Time.Real + 0.5;
        Layouts.Poll();
    }
}
