namespace Halvo;

public sealed class SkillCardEffectSparkSingleAeAnimation : AfterEffectsAnimation;
