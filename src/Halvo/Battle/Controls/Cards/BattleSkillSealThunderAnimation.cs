namespace Halvo;

public sealed class BattleSkillSealThunderAnimation : AfterEffectsAnimation;
