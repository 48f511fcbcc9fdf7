/*
 * Holds the numbered vocabulary for fighters: their status, the effects on them and the moments
 * they react to. Other code compares these members by name, while the numbers follow a pattern
 * that new members should fit into. The reaction triggers are grouped by hundreds, the skill
 * effects by larger ranges.
 */
namespace Halvo.Models.Data;

public static class BattleCharacter
{
    public enum Status { Active = 1, KnockedOut = 2, Waiting = 3 }

    /// What lies on a fighter, and from 999901 on the kinds that only an effect of a skill action carries.
    public enum SkillEffectType
    {
        /// <summary>
        /// A debuff lies 10000 above the buff of the same name: PowerBuff is 30101 and PowerDebuff
        /// 40101. Some buffs have no such partner, so do not work out a debuff by adding.
        /// </summary>
        AttackBuff = 30100, PowerBuff = 30101, TechniqueBuff = 30102, DefenseBuff = 30103, CriticalRateBuff = 30104,
        MoveCoolTimeShorteningBuff = 30105, ChainGaugeRateBuff = 30106, AdditionalAttackBuff = 30107, ComboDamageBuff = 30108,
        ComboDurationBuff = 30109, DamageReductionBuff = 30110, RangeDamageReductionBuff = 30111, HealBuff = 30112,
        AttackDebuff = 40100, PowerDebuff = 40101, TechniqueDebuff = 40102, DefenseDebuff = 40103,
        MoveCoolTimeShorteningDebuff = 40105, HealDebuff = 40112, NeutralizeAll = 50101, NeutralizePositive = 50102,
        NeutralizeNegative = 50103, SelfDamage = 60101, MoveForbidden = 70101, MoveStopped = 70201, Counter = 90101,
        /// <summary>
        /// DamageOverTime, HealOverTime and Burn are also listed by name in GetIsOverTime; a new
        /// effect of that sort has to be added there too.
        /// </summary>
        CounterTriggered = 90102, Covering = 100101, Covered = 100102, DamageOverTime = 110101, HealOverTime = 110201,
        Burn = 110301, SealedSkill = 130101, HpAbsorb = 999901, ApAbsorb = 999902, AdditionalDamage = 999903, Move = 999904
    }

    /// <summary>
    /// The hundreds group the triggers: 1 the course of the battle, 2 emotes, 3 defeats and damage,
    /// 4 flags, 5 pins, 6 skills and combos, 7 fighters close to defeat, 8 reinforcements, 9 flags
    /// used by an ally. None is 0 and so the default.
    /// </summary>
    public enum ReactionTriggerType
    {
        None = 0, BattleStart = 101, BattleWin = 102, BattleLose = 103, ReturnBattle = 104, BurstCall = 105, ChainBurst = 106,
        EnemyAITriggered = 107, EnemyBossEnter = 108, MoveNextWave = 109, EmoteMeet = 201, EmoteNice = 202, EmoteExcuse = 203,
        EmoteHelp = 204, EmoteComeOn = 205, EmoteChance = 206, EmoteGoodGame = 207, EmoteThankYou = 208,
        PlayerHasKilledByEnemyPlayer = 301, PlayerHasKilledByEnemyAlly = 302, PlayerHasKilledByEnemyEnemySelf = 303,
        AllyHaveKilledByEnemyAllySelf = 304, AllyHaveKilledByEnemyEnemySelf = 305, EnemyHasKilledByPlayerPlayer = 306,
        EnemyHasKilledByPlayerAlly = 307, EnemyHasKilledByPlayerEnemySelf = 308, EnemyHasKilledByAllyAllySelf = 309,
        EnemyHasKilledByAllyEnemySelf = 310, GotDamaged = 311, UseFlagToEnemy = 401, UseFlagToAlly = 402, UseFlagToBlank = 403,
        UsePinToEnemy = 501, UsePinToAlly = 502, UsePinToBlank = 503, UseLesserAttackSkill = 601, UseAttackSkill = 602,
        UseGreaterAttackSkill = 603, UseSupportSkillToSelf = 604, UseSupportSkillToOther = 605, UseHealSkillToSelf = 606,
        UseHealSkillToOther = 607, UsedSupportSkillByOther = 608, StartAdditionalAttack = 609, AdditionalAttack = 610,
        PlayerConnectCombo = 611, AllyConnectsCombo = 612, PlayerIsDyingPlayer = 701, PlayerIsDyingAlly = 702,
        AllyIsDyingAnotherAlly = 703, CallingReinforce = 801, CalledByReinforce = 802, AllyUseFlagToEnemy = 901,
        AllyUseFlagToAlly = 902, AllyUseFlagToBlank = 903
    }
}
