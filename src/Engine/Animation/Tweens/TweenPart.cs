namespace Engine;

/// <summary>The tween phase of the frame.</summary>
internal sealed class TweenPart : FramePart
{
    public TweenPart() : base(FramePhase.Tweens) => Tweens.Reset();

    public override void Step(EngineHost host) => Tweens.Step();
}
