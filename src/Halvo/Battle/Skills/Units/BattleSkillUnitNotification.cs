/*
 * Names the messages by which the parts of a performance tell one another about impacts, covers,
 * counters, throws and effects. Sender and listener must agree on the text, so both should use the
 * constants.
 */
namespace Halvo;

/// <summary>What the parts of a performance tell one another.</summary>
public static class BattleSkillUnitNotification
{
    public const string spineOtherLocalEvent = "SpineOtherLocalEvent";
    public const string takeCounterReady = "TakeCounterReady";
    public const string counterImpact = "CounterImpact";
    public const string coveringFinish = "CoveringFinish";
    public const string takeCoverReady = "TakeCoverReady";
    public const string throwRaiseUpStart = "ThrowRaiseUpStart";
    public const string throwRaisingUp = "ThrowRaisingUp";
    public const string reverse = "Reverse";
    public const string fakeAttackImpact = "FakeAttackImpact";
    public const string attackImpact = "AttackImpact";
    public const string effectImpact = "EffectImpact";
    public const string additionalAttackImpact = "AdditionalAttackImpact";
    /// <summary>
    /// Its text says TakeDamage where the name says takeImpact, so a text guessed from the name
    /// wouldn't match.
    /// </summary>
    public const string takeImpactTargetPreparationReady = "TakeDamageTargetPreparationReady";
    public const string spawnEffectDependOnSpineEvent = "SpawnEffectDependOnSpineEvent";
    public const string spawnEffectDependOnPerformer = "SpawnEffectDependOnPerformer";
}
