/*
 * Builds the battle from server data, either from a battle that is already running or from the
 * answer to Start. CoStart picks the source and then decides on automatic play; Setup creates the
 * two teams, sets the turn and hands the quest's own values to SetupQuestBattle. The teams must
 * exist before that, because enraged characters and attack warnings are looked up by id. A failed
 * Start or a battle in which the enemies go first ends in isFatalError.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>From the server's first answer to the mirror.</summary>
public sealed partial class BattleLogicPve
{
    /// <param name="battleInfo">Only when a running battle is entered again.</param>
    public IEnumerator CoStart(QuestBattleInfoData? battleInfo, int questId, List<long>? choicedCharacterIds)
    {
        // A battle entered again needs no call, and its action numbers go along to the base setup.
        // A new battle has none.
        if (battleInfo != null) Setup(battleInfo.questBattle, battleInfo.battleCharacters, battleInfo.questEnemies, battleInfo.actionNumbers);
        else
        {
            var start = _pveService.Start(GameStoryMasterData.FindByQuestId(questId)?.id, CharacterStoryMasterData.FindByQuestId(questId)?.id,
                EventStoryMasterData.FindByQuestId(questId)?.id, choicedCharacterIds);
            _currentOperation = start;
            yield return CoWait(start);
            // Leaves before the remembered quest and automatic play are touched, so a failed start
            // does not change them.
            if (!start.Success || start.Result is not { } answer)
            {
                DebugUtil.ReportBug("PveService.Start failed.");
                isFatalError = true;
                yield break;
            }
            Setup(answer.questBattle, answer.battleCharacters, answer.questEnemies, null);
        }
        // Who plays the same quest again wants it played the same way.
        var isAutomatic = questId == _previousQuestId && !BattleTutorialManager.IsTutorial(questId) && _previousAutoPlayEnabled;
        (_previousQuestId, _previousAutoPlayEnabled) = (questId, isAutomatic);
        // Starts at 0, not at the full delay, so the state is Enabling for the first second.
        _secondsSinceAutoPlayEnabled = isAutomatic ? 0 : NOT_RUNNING;
    }

    /// <summary>Only an end says anything new; the verdict itself comes with the last action.</summary>
    public void UpdateBattleStatus(Battle.BattleStatus status, bool? isCleared)
    {
        // Any other status is ignored, so isSettled is never taken back here.
        if (status != Battle.BattleStatus.Closed) return;
        isSettled = true;
        // Several answers may report the same end, but the result is fetched once. A battle that
        // was not cleared fetches nothing here.
        if (isCleared == true) _resultOperation ??= FetchResult();
    }

    void UpdateBattleStatus(QuestBattleCurrentStateData data) => UpdateBattleStatus(data.status, data.isCleared);

    void Setup(QuestBattleData battle, List<BattleCharacterData> battleCharacters, List<QuestEnemyData> questEnemies, IEnumerable<long>? actionNumbersBeforeResume)
    {
        (battleId, _questBattleStartDisplayData, _stageIds) = (battle.id, battle.startDisplayData, battle.stageIds);
        var party = new BattleTeam("プレイヤーチーム(仮)", Battle.OrderSequence.First, MyUserData.Instance!.user.factionId, battleCharacters, _hideNameAndGears) { chainGauge = battle.userChainGauge };
        var enemies = new BattleTeam("敵チーム(仮）", Battle.OrderSequence.Second, battle.startDisplayData.factionId, questEnemies);
        // The current wave counts from 1, so wave 1 takes the first stage id.
        Setup(battle.finalTurnNumber, _stageIds[battle.currentWave - 1], battle.stageBackgroundId, party, enemies, actionNumbersBeforeResume);
        UpdateTurn(battle.currentTurnNumber, battle.currentOrderSequence);
        SetupQuestBattle(battle);
        // Passing false marks a closed battle as settled without fetching its result.
        UpdateBattleStatus(battle.status, false);
        // Has to follow SetupQuestBattle, which sets _currentWave. Both being equal, the first
        // order does not count as a new wave, even when a battle is resumed in wave 3.
        _previousWave = _currentWave;
        if (battle.orderSequence == Battle.OrderSequence.Second)
        {
            DebugUtil.ReportBug("現状PvEは敵先攻のケースを考えて実装されていない。エラー。");
            isFatalError = true;
            return;
        }
        foreach (var leader in battleCharacters.Where(character => character.isLeader == true)) UpdateMyMovingRange(leader.characterMaster?.movingRange);
        // Overrides the elapsed time set by SetupQuestBattle and must stay after it. With no
        // active enemy left, the order is at its limit as soon as BeginOrderTimer runs.
        if (!enemyTeam!.ActiveCharacterExists()) _secondsSinceOrderStartOnResume = orderLimitTimeInSeconds;
        SetThemeColor();
    }

    void SetupQuestBattle(QuestBattleData? data)
    {
        if (data == null) return;
        (_currentWave, _finalWave, _winningRequirementType, orderLimitTimeInSeconds) = (data.currentWave, data.maxWave, data.winningRequirementType, data.orderLimitTimeInSeconds);
        SetBurstState(data.invokedChainBurst, data.userChainGauge);
        // Becomes the clock's first value in BeginOrderTimer, so the resumed order does not get
        // its full time again.
        _secondsSinceOrderStartOnResume = data.elapsedTime;
        UpdateBattleStatus(data.status, false);
        _bgmDict = data.CreateBgmDictionary();
        // Only restores the state: unlike CheckBuchikire it does not call onBuchikire, so nothing
        // is announced a second time.
        foreach (var id in data.cutInBattleCharacterIds ?? []) FindCharacter(id)?.GoBuchikire();
        foreach (var warning in data.warnedSkills ?? [])
            if (FindCharacter(warning.questEnemyId) is { } enemy && SkillData.Get(warning.skillId) is { } skill) enemy.SetAttackWarning(skill, currentTurnNumber);
    }

    void SetThemeColor()
    {
        // Red goes to the first ally only, then the colour changes for good: a leader with three
        // allies gives yellow, red, blue, blue.
        var color = BattleCoreCharacter.ThemeColor.AllyRed;
        foreach (var character in friendTeam!.GetCharacters())
            if (character.isLeader == true) character.SetThemeColor(BattleCoreCharacter.ThemeColor.SelfYellow);
            else
            {
                character.SetThemeColor(color);
                color = BattleCoreCharacter.ThemeColor.AllyBlue;
            }
    }
}
