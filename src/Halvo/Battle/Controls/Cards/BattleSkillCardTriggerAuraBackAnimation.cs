namespace Halvo;

public sealed class BattleSkillCardTriggerAuraBackAnimation : AfterEffectsAnimation;
