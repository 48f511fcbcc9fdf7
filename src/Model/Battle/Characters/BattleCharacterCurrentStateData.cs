/*
 * Carries the values of a fighter that change during a battle, or just its status. The id ties
 * both records to the fighter; name, maximum health and attributes are not repeated here, so a
 * share of health needs maxHp from BattleCharacterData.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleCharacterCurrentStateData : IdentifiableLong
{
    [PackedKey(1)] public long id { get; set; }
    [PackedKey(2)] public BattleCharacter.Status status { get; set; }
    [PackedKey(3)] public int currentHp { get; set; }
    [PackedKey(4)] public int currentAp { get; set; }
    [PackedKey(5)] public int currentBarrier { get; set; }
    /// <summary>
    /// Keeps the server's column even when the board is shown mirrored; BattleUtil mirrors it on
    /// the way to a world position.
    /// </summary>
    [PackedKey(6)] public PointData position { get; set; }
    [PackedKey(7)] public List<BattleCharacterSkillEffectData> skillEffects { get; set; }
    /// <summary>
    /// Counts milliseconds, while lastMovedSecond counts seconds; convert before combining them.
    /// </summary>
    [PackedKey(8)] public int moveCoolTimeMs { get; set; }
    [PackedKey(9)] public int initialMoveCoolTimeMs { get; set; }
    [PackedKey(10)] public int initialMoveStopTimeMs { get; set; }
    [PackedKey(11)] public int? lastMovedSecond { get; set; }
    [PackedKey(12)] public List<PassiveEffectData> passiveEffects { get; set; }
    [PackedKey(13)] public bool isAIModeOn { get; set; }
    [PackedKey(14)] public List<BattleCharacterSkillData> availableSkills { get; set; }
    [PackedKey(15)] public DateTime? knockedOutAt { get; set; }
    [PackedKey(16)] public long? talkTargetBattleCharacterId { get; set; }
    /// <summary>
    /// A square needs both x and y, and each of them can be null on its own.
    /// </summary>
    [PackedKey(17)] public int? talkTargetSquareX { get; set; }
    [PackedKey(18)] public int? talkTargetSquareY { get; set; }
}

public class BattleCharacterStatusData : IdentifiableLong
{
    public long id { get; set; }
    public BattleCharacter.Status status { get; set; }
}
