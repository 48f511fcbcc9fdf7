/*
 * Tells nullifying passive effects by their numbers, 2001 to 2011 inclusive.
 */
namespace Halvo.Models.Data;

public static class BattlePassiveEffectTypeExtension
{
    public static bool GetIsNullify(this PassiveEffect.Type passiveType) =>
        passiveType is >= PassiveEffect.Type.NullifyPowerDebuff and <= PassiveEffect.Type.NullifyBurn;
}
