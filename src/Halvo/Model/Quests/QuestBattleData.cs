/*
 * Adds quest state to the base battle data: waves, time, winning requirement, chain gauge and
 * warned skills.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class QuestBattleData : BattleData
{
    /// <summary>
    /// Null when no maximum is given. Otherwise compare it directly with currentWave: with 3 waves,
    /// the last is 3, not 2.
    /// </summary>
    public int? maxWave { get; set; }
    public int currentWave { get; set; }  // from 1
    public int elapsedTime { get; set; }
    public Battle.Type type { get; set; }
    public Battle.WinningRequirementType winningRequirementType { get; set; }
    public int orderLimitTimeInSeconds { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
    public Battle.OrderSequence orderSequence { get; set; }
    public QuestBattleStartDisplayData startDisplayData { get; set; }
    public bool invokedChainBurst { get; set; }
    public int userChainGauge { get; set; }
    public List<QuestBattleWarnedSkillData> warnedSkills { get; set; }
    public List<long> cutInBattleCharacterIds { get; set; }
    /// <summary>
    /// Check for null, then parse it before choosing a track.
    /// </summary>
    public string? bgmList { get; set; }  // music by wave, as JSON text
}
