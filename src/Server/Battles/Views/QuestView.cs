using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A quest battle in the records of the client.</summary>
sealed class QuestView(Master master, Bout bout)
{
    readonly QuestRun quest = bout.Quest!;

    public BoutView People { get; } = new(master, bout);

    public PveInfoResponse Info() => new()
    {
        questBattle = Battle(),
        actionNumbers = bout.OrderActions(),
        battleCharacters = People.Fighters(Models.Data.Battle.OrderSequence.First),
        questEnemies = People.Enemies(),
    };

    public QuestBattleInfoForResumeData Resume()
    {
        var info = Info();
        return new QuestBattleInfoForResumeData
        {
            id = bout.Id,
            status = bout.Status,
            questId = quest.QuestId,
            questBattleInfo = new QuestBattleInfoData
            {
                questBattle = info.questBattle, actionNumbers = info.actionNumbers, battleCharacters = info.battleCharacters, questEnemies = info.questEnemies,
            },
        };
    }

    public QuestBattleCurrentStateData State() => new()
    {
        turnNumber = bout.Turn,
        orderSequence = Models.Data.Battle.OrderSequence.First,
        wave = quest.Wave,
        status = bout.Status,
        isCleared = quest.IsCleared,
        userChainGauge = bout.First.Gauge,
        chainBurstRequestedUserIds = [],
        enemyChainGauge = bout.Second.Gauge,
    };

    QuestBattleData Battle()
    {
        var rules = master.Quests[quest.QuestId];
        return new QuestBattleData
        {
            id = bout.Id,
            status = bout.Status,
            stageIds = quest.Waves,
            stageBackgroundId = rules.stageBackgroundId,
            currentTurnNumber = bout.Turn,
            currentOrderSequence = Models.Data.Battle.OrderSequence.First,
            maxWave = quest.Waves.Count,
            currentWave = quest.Wave,
            elapsedTime = quest.Elapsed,
            type = Models.Data.Battle.Type.Pve,
            winningRequirementType = quest.Requirement,
            orderLimitTimeInSeconds = QuestRun.OrderSeconds,
            stageSide = BattleRoom.StageSide.Left,
            orderSequence = Models.Data.Battle.OrderSequence.First,
            startDisplayData = rules.startDisplayData,
            invokedChainBurst = bout.First.HasBurst,
            userChainGauge = bout.First.Gauge,
            warnedSkills = bout.Combatants.Where(who => who is { IsActive: true, Enemy.Warned: not null })
                .Select(who => new QuestBattleWarnedSkillData { questEnemyId = who.Id, skillId = who.Enemy!.Warned!.Value }).ToList(),
            cutInBattleCharacterIds = bout.Combatants.Where(who => who.Enemy is { IsRaging: true }).Select(who => who.Id).ToList(),
            bgmList = rules.bgmList,
        };
    }
}
