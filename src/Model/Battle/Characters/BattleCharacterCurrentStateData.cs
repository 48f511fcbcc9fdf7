using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleCharacterCurrentStateData : IdentifiableLong
{
    public long id { get; set; }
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
    public bool isAIModeOn { get; set; }
    public List<BattleCharacterSkillData> availableSkills { get; set; }
    public DateTime? knockedOutAt { get; set; }
    public long? talkTargetBattleCharacterId { get; set; }
    public int? talkTargetSquareX { get; set; }
    public int? talkTargetSquareY { get; set; }
}

public class BattleCharacterStatusData : IdentifiableLong
{
    public long id { get; set; }
    public BattleCharacter.Status status { get; set; }
}
