namespace Engine;

/// <summary>The animation phase of the frame: clips and animators, then skeletons.</summary>
internal sealed class AnimationPart : FramePart
{
    public AnimationPart() : base(FramePhase.Animation)
    {
        ClipComponent.Reset();
        AssetKinds.Register(PackKind.Clip, source => source.ReadText(), (source, text) => Clip.Parse(source.Name, text, source.Path));
        AssetKinds.Register(PackKind.Animator, source => source.ReadText(), (source, text) => AnimatorData.Parse(source.Name, text, source.Path, source.Load<Clip>));
    }

    public override void Step(EngineHost host) => ClipComponent.StepAll();
}
