namespace Halvo;

public sealed class BattleSkillSealBladeAnimation : AfterEffectsAnimation;
