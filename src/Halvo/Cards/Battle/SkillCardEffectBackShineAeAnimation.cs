namespace Halvo;

public sealed class SkillCardEffectBackShineAeAnimation : AfterEffectsAnimation;
