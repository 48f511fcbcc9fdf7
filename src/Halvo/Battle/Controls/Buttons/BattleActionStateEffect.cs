namespace Halvo;

/// <summary>Somebody has chosen and waits ("begin", which goes on as "loop"); then it begins ("end").</summary>
public sealed class BattleActionStateEffect : AfterEffectsAnimation;
