/*
 * Groups the smaller records of a quest battle: what to show at its start, its changing state, and
 * the bundle for taking it up again. QuestBattleInfoData has the same four members as
 * PveInfoResponse, so a battle can be set up alike from either.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class QuestBattleStartDisplayData
{
    public int factionId { get; set; }
    public int npcId { get; set; }
    public string enemyDescription { get; set; }
}

public class QuestBattleWarnedSkillData
{
    public long questEnemyId { get; set; }
    public int skillId { get; set; }
}

public class QuestBattleCurrentStateData
{
    public int turnNumber { get; set; }
    public Battle.OrderSequence orderSequence { get; set; }
    public int wave { get; set; }
    public Battle.BattleStatus status { get; set; }
    /// <summary>
    /// Null is distinct from false, so do not read a missing value as a failed quest.
    /// </summary>
    public bool? isCleared { get; set; }
    public int userChainGauge { get; set; }
    public List<long> chainBurstRequestedUserIds { get; set; }
    public int enemyChainGauge { get; set; }
}

public class QuestBattleInfoData
{
    public QuestBattleData questBattle { get; set; }
    public List<long> actionNumbers { get; set; }
    public List<BattleCharacterData> battleCharacters { get; set; }
    public List<QuestEnemyData> questEnemies { get; set; }
}

public class QuestBattleInfoForResumeData : IdentifiableLong
{
    public long id { get; set; }
    public Battle.BattleStatus status { get; set; }
    public int questId { get; set; }
    public QuestBattleInfoData questBattleInfo { get; set; }
}
