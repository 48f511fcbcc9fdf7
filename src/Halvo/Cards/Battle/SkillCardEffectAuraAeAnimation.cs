namespace Halvo;

public sealed class SkillCardEffectAuraAeAnimation : AfterEffectsAnimation;
