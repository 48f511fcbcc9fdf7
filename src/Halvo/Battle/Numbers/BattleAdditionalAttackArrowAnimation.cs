namespace Halvo;

public sealed class BattleAdditionalAttackArrowAnimation : AfterEffectsAnimation;
