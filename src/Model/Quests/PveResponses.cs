/*
 * Carries the answers of a quest battle, from the full picture through moves, skills and turns to
 * the result. PveInfoResponse holds full records; the answers to actions bring current-state
 * records, which leave out fixed facts such as an enemy's master id and have to be matched by id
 * to the full ones. The types share no base, so a field common to several must be changed in each
 * of them.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class PveInfoResponse
{
    public QuestBattleData questBattle { get; set; }
    public List<long> actionNumbers { get; set; }
    public List<BattleCharacterData> battleCharacters { get; set; }
    public List<QuestEnemyData> questEnemies { get; set; }
}

/// <summary>
/// Brings the new state of one character and nothing about the battle or the enemies, so a reader
/// keeps what it has of those.
/// </summary>
public class PveActionMoveResponse
{
    public MoveActionData moveAction { get; set; }
    public BattleCharacterCurrentStateData battleCharacter { get; set; }
}

public class PveActionSkillResponse
{
    public QuestBattleCurrentStateData questBattle { get; set; }
    public SkillActionData skillAction { get; set; }
    public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
    public List<QuestEnemyCurrentStateData> questEnemies { get; set; }
}

public class PveFullAutoActionsResponse
{
    public QuestBattleCurrentStateData questBattle { get; set; }
    public List<long> actionNumbers { get; set; }
    /// <summary>
    /// Moves and skills come in two lists, so a position in one says nothing about its order
    /// relative to the other.
    /// </summary>
    public List<MoveActionData> moveActions { get; set; }
    public List<SkillActionData> skillActions { get; set; }
    public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
    public List<QuestEnemyCurrentStateData> questEnemies { get; set; }
}

public class PveRequestAllyActionResponse
{
    public QuestBattleCurrentStateData questBattle { get; set; }
    public List<long> actionNumbers { get; set; }
    public List<MoveActionData> moveActions { get; set; }
    public List<SkillActionData> skillActions { get; set; }
    /// <summary>
    /// The one member that PveFullAutoActionsResponse lacks; otherwise the two types match.
    /// </summary>
    public bool noMoreAction { get; set; }
    public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
    public List<QuestEnemyCurrentStateData> questEnemies { get; set; }
}

public class PveProceedOrderResponse
{
    public QuestBattleCurrentStateData questBattle { get; set; }
    public List<long> actionNumbers { get; set; }
    public List<MoveActionData> moveActions { get; set; }
    public List<SkillActionData> skillActions { get; set; }
    /// <summary>
    /// Either cleanup may be null by itself, so test the two separately.
    /// </summary>
    public OrderCleanupInfoData? firstOrderCleanupInfo { get; set; }  // end of the player's order
    public OrderCleanupInfoData? secondOrderCleanupInfo { get; set; }  // end of the enemy's order
    public List<long> reinforcedQuestEnemyIds { get; set; }
    public List<long> calledReinforcementQuestEnemyIds { get; set; }
    public List<long> cutInBattleCharacterIds { get; set; }
    public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
    public List<QuestEnemyCurrentStateData> questEnemies { get; set; }
}

public class PveRequestChainBurstResponse
{
    public Battle.ChainBurstRequestResultType result { get; set; }
    /// <summary>
    /// May be null, so test it before use whatever the list below holds.
    /// </summary>
    public long? actionNumber { get; set; }
    public List<long> actionNumbers { get; set; }
    public QuestBattleCurrentStateData questBattle { get; set; }
    public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
}

public class PveInfoResultResponse
{
    public bool isFirstClear { get; set; }
    public ChallengesClearInfoData challengesClearInfo { get; set; }
    public int gotCoin { get; set; }
    public int gotCommonSoul { get; set; }
    public List<DroppedProductData> gotDropItems { get; set; }
    /// <summary>
    /// Null when there is no ordeal mission to report.
    /// </summary>
    public OrdealMissionInfoData? ordealMissionInfo { get; set; }
}

/// <summary>
/// Empty, like the type below: its arrival is all it tells.
/// </summary>
public class PveRetireResponse;

public class PveInstructStrategyResponse;
