/*
 * Groups the enumerations that battle records and responses share for status, turn order, results,
 * scores and rewards. Members have explicit numbers, so they can be reordered, but a changed
 * number changes the meaning of stored or sent values.
 */
namespace Halvo.Models.Data;

public static class Battle
{
    public enum OrderSequence { First = 1, Second = 2 }

    public enum BattleStatus { PrepareBeforeLoadingCompleted = 1, PrepareAfterLoadingCompleted = 2, InBattle = 3, Closed = 4 }

    public enum BattleMatchingCancelType { UserLeave = 1, Timeout = 2 }

    public enum MovingRangeStatus { Movable = 1, Unmovable = 2, OutOfRange = 3 }

    public enum ChainBurstRequestResultType { Invoked = 1, Accepted = 2, Failed = 3 }

    public enum ProceedOrderRequestResultType { Accepted = 1, Failed = 2 }

    /// <summary>
    /// None is 1 here, so a value that was never set (0) is not equal to None.
    /// </summary>
    public enum ResumeTarget { None = 1, Gvg = 2, Pve = 3, Arena = 4 }

    public enum Type { Gvg = 1, Pve = 2 }

    public enum ResultType { Win = 1, Lose = 2, Draw = 3, NotDeterminedYet = 4 }

    public enum ScoreCategory { Attack = 1, HealHp = 2, Combination = 3, Support = 4 }

    public enum ResultScoreBonusType { BigWin = 1, Win = 2, Draw = 3, Lose = 4, BigLose = 5 }

    public enum AdditionalScoreBonusType { BondBoost = 1, Rookie = 2, Senior = 3 }

    public enum RewardType { Win = 1, NotWin = 2, DailyOnce = 3, Rookie = 4, SeniorBattle = 5, SeniorWin = 6 }

    public enum DropItemType { None = 0, Normal = 1, Rare = 2 }

    /// <summary>
    /// None is 0 and thus the default, unlike in the enumerations that start at 1.
    /// </summary>
    public enum ViolationType { None = 0, NoOperation = 1, Disconnect = 2 }

    public enum WinningRequirementType { KnockOutThree = 1, KnockOutAll = 2, KnockOutLeader = 3 }
}
