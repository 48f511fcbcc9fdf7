/*
 * Names the kinds of passive effect and their background colours.
 */
namespace Halvo.Models.Data;

public static class PassiveEffect
{
    public enum BackgroundColor { Orange = 1, Green = 2, LightBlue = 3 }

    /// <summary>
    /// GetIsNullify relies on the nullifying kinds lying together from NullifyPowerDebuff to
    /// NullifyBurn; one numbered 2012 would not be recognised. No kind is 0, which
    /// PassiveEffectData keeps for none.
    /// </summary>
    public enum Type
    {
        RaisePower = 1001, RaiseTechnique = 1002, RaiseDefense = 1003, RaiseHp = 1004, RaiseShortingMoveCoolTime = 1005,
        RaiseCriticalRate = 1006, RaiseCriticalDamage = 1007, RaiseChainGaugeRate = 1008, RaiseAdditionalAttackDamage = 1009,
        RaiseBurnDamage = 1010, RaiseDamageReduce = 1011, NullifyPowerDebuff = 2001, NullifyTechniqueDebuff = 2002,
        NullifyDefenseDebuff = 2003, NullifyMoveCoolTimeShorteningDebuff = 2004, NullifyDamageOverTime = 2005,
        NullifyMoveStopped = 2006, NullifyKnockback = 2007, NullifyDraw = 2008, NullifySwapPosition = 2009,
        NullifyHpAbsorb = 2010, NullifyBurn = 2011, HpAbsorb = 3001, HealOverTime = 3002, Endure = 3003, DrugUse = 3004,
        Barrier = 3005
    }
}
