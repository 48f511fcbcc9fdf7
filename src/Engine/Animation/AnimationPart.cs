namespace Engine;

/// <summary>The animation phase of the frame: clips and animators, then skeletons.</summary>
internal sealed class AnimationPart : FramePart
{
    public AnimationPart() : base(FramePhase.Animation)
    {
        ClipComponent.Reset();
        SkeletonAnimation.Reset();
        AssetKinds.Register(PackKind.Clip, source => source.ReadText(), (source, text) => ReadClip(source, text));
        AssetKinds.Register(PackKind.Animator, source => source.ReadText(), (source, text) => AnimatorData.Parse(source.Name, text, source.Path, source.Load<Clip>));
        AssetKinds.Register(PackKind.Skeleton, source => source.Read(), (source, file) =>
            new SkeletonReader(new SpriteAttachmentMaker(source.Load<Sprite>)).Read(source.Name, file));
    }

    public override void Step(EngineHost host)
    {
        ClipComponent.StepAll();
        SkeletonAnimation.StepAll();
    }

    /// <summary>What was downloaded may move things, but call nothing.</summary>
    static Clip ReadClip(AssetSource source, string text)
    {
        var clip = Clip.Parse(source.Name, text, source.Path);
        if (source.IsDownloaded && clip.Events.Count > 0) throw new LayoutException(source.Path, 1, "a delivered clip cannot call methods");
        return clip;
    }
}
