namespace Halvo;

public sealed class BattleSkillCardTriggerAuraFrontAnimation : AfterEffectsAnimation;
