namespace Engine;

/// <summary>The phases of a frame in which rooms of the engine work, in their order.</summary>
public enum FramePhase
{
    Input,
    Tweens,
    Animation,
    Layout,
    Draw,
    Present,
}

/// <summary>A room of the engine that works once a frame.</summary>
public abstract class FramePart(FramePhase phase)
{
    public FramePhase Phase { get; } = phase;

    public abstract void Step(EngineHost host);

    public virtual void Pause(bool paused)
    {
    }

    public virtual void Quit()
    {
    }
}
