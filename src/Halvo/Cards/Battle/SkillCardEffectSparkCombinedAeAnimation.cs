namespace Halvo;

public sealed class SkillCardEffectSparkCombinedAeAnimation : AfterEffectsAnimation;
