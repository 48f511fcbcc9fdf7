namespace Halvo;

public sealed class SkillCardEffectSparkPartsAeAnimation : AfterEffectsAnimation;
