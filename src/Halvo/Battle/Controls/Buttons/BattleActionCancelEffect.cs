namespace Halvo;

/// <summary>What was asked for does not happen.</summary>
public sealed class BattleActionCancelEffect : AfterEffectsAnimation;
