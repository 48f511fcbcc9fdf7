/*
 * Describes a fighter in full: its avatar from the base class, its changing battle values, its
 * attributes and its cards. Through IBattlePlayer, code that sets up the board can read the battle
 * values without knowing this class. The changing values bear the same names as in
 * BattleCharacterCurrentStateData, with no shared type to keep the two in step.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleCharacterData : CharacterAvatarData, IBattlePlayer
{
    public BattleCharacter.Status status { get; set; }
    public int currentHp { get; set; }
    public int currentAp { get; set; }
    public int currentBarrier { get; set; }
    public PointData position { get; set; }
    public List<BattleCharacterSkillEffectData> skillEffects { get; set; }
    public int moveCoolTimeMs { get; set; }
    public int initialMoveCoolTimeMs { get; set; }
    public int initialMoveStopTimeMs { get; set; }
    public int? lastMovedSecond { get; set; }
    public List<PassiveEffectData> passiveEffects { get; set; }
    public int maxHp { get; set; }
    public string name { get; set; }
    public DateTime? knockedOutAt { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
    public List<BattleCharacterSkillData> availableSkills { get; set; }
    public bool isAIModeOn { get; set; }
    public bool isDummy { get; set; }
    public bool isRental { get; set; }
    /// <summary>
    /// Null is possible besides false, so test with == true.
    /// </summary>
    public bool? isLeader { get; set; }
    public long? talkTargetBattleCharacterId { get; set; }
    public int? talkTargetSquareX { get; set; }
    public int? talkTargetSquareY { get; set; }
    public bool? isHandicapped { get; set; }
    /// <summary>
    /// Belongs to maxHp as basePower does to power; each of the four base values may be absent.
    /// </summary>
    public int? baseHp { get; set; }
    public int? basePower { get; set; }
    public int? baseTechnique { get; set; }
    public int? baseDefense { get; set; }  // before the handicap
    /// <summary>
    /// Holds a turn number and not a flag, so it has to be compared with a turn to mean anything.
    /// </summary>
    public int? proceedOrderRequestedTurnNumber { get; set; }
    public long? characterId { get; set; }
}
