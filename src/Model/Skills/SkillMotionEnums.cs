/*
 * Names the numbers that steer a skill's performance. SkillMotionPatternData casts integers from
 * its text to these enums without checking them, so renumbering a member changes what existing
 * rows mean.
 */
namespace Halvo.Models.Data;

/// <summary>The recurring moments of a battle that have effects of their own.</summary>
public enum SkillMotionCommonEffectSituation
{
    SkillCommon = 1001, SkillChargeWaitingResponse = 2001, SkillChargeAttackWarning = 2002, DamageOverTimeHit = 3001,
    DamageOverTimeContinuous = 3002, HealOverTimeHit = 4001, HealOverTimeContinuous = 4002, GearEquip = 5001,
    Reinforcement = 6001, DrugUse = 7001, BurnHit = 8001, BurnContinuous = 8002
}

public enum SkillMotionPatternType
{
    Sequential = 1, Simultaneous = 2, Tackle = 3, Shooting = 4, Throw = 5, Swap = 7, Draw = 8, Manipulate = 9, Move = 10
}

/// <summary>
/// MoveToSquare also applies whenever a row's performerMoveSquare is not zero, whatever style its
/// text names.
/// </summary>
public enum SkillMotionPerformerMoveStyle { MoveToTargetWhenApart = 1, MoveToTargetAlways = 2, DoNotMove = 3, MoveToSquare = 4 }

public enum SkillMotionPerformerMoveWay { Auto = 1, ToLeft = 2, ToRight = 3 }

public enum SkillMotionImpactFrameType { ByInterval = 1, BySpineEvent = 2, Simultaneous = 3 }
