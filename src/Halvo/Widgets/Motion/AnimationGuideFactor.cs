using Engine;

namespace Halvo;

/// <summary>One breath for all guide marks on the screen: whoever shows a mark reads the same value in every frame.</summary>
public sealed class AnimationGuideFactor : BaseScript
{
    const double BreathSeconds = 2;

    Sequence? animationGuideFactorTween;

    static AnimationGuideFactor() => EngineHost.Reset += () => instance = null;

    /// <summary>The one that breathes now, or null.</summary>
    public static AnimationGuideFactor? instance { get; set; }

    /// <summary>From 0 to 1 and back.</summary>
    public float animationGuideFactor { get; set; }

    protected override void Init()
    {
        base.Init();
        animationGuideFactorTween = new Sequence().Append(To(1)).Append(To(0)).Loops();
        instance = this;
    }

    protected override void Format()
    {
        animationGuideFactorTween?.Kill();
        animationGuideFactorTween = null;
        if (instance == this) instance = null;
        base.Format();
    }

    Tween To(float value) => this.TweenTo(static g => g.animationGuideFactor, static (g, v) => g.animationGuideFactor = v, value, BreathSeconds);
}
