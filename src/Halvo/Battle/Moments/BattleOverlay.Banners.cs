using System;
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleOverlay
{
    public BattleSelectReservedWindow selectReservedWindow { get; } = new();

    public BattleEmblemHolder emblemHolder { get; } = new();

    public void SetAssetWindow(BattlePveAssetWindow? pveAsset, BattleGvgAssetWindow? gvgAsset) { }

    public void SetNoControlWarningVisible(bool visible) { }

    public void EnableScreenTapDetector(Action onTap) { }

    public void DisableScreenTapDetector() { }

    public void PrepareStartMessage(BattleLogic logic, BattleTutorialWindow? tutorialWindow) { }

    public bool IsPreparedStartMessage() => false;

    public void PlayStartMessage(BattleLogic logic) { }

    public bool IsStartMessagePlaying() => false;

    public void PlayHandicapDisplay(BattleCoreCharacter character) { }

    public void ShowInitialPositionMessage(string teamName, Battle.OrderSequence orderSequence, DateTime endTime) { }

    public void HideInitialPositionMessage() { }

    public void ShowSelectReservedWindow(DateTime endTime, IEnumerable<BattleCoreCharacter> knockedOuts) { }

    public void HideSelectReservedWindow() { }

    public void PlayInterTurnMessage(BattleLogic logic, bool newWave) { }

    public bool IsInterTurnMessagePlaying() => false;

    public float GetInterTurnMessageFrame() => float.MinValue;

    public void PlayBossAppearMessage(string text) { }

    public bool IsBossApearMessagePlaying() => false;

    public IEnumerator CoPlayBossBuchikireCutIn(Camera? camera, NpcData? bossNpc, int factionId) { yield break; }

    public void PlayQuestClear() { }

    public void PlayQuestGameOver() { }

    public bool IsQuestEndPlaying() => false;

    public IEnumerator CoPlayResultFinishAnimation(
        Sprite? emblem, Battle.ResultType resultType, bool isThreeKnockOut, int myFactionId, BattleTeam.ArenaTeam arenaTeam, IReadOnlyList<NpcData> npcs, Action onSlidingStop)
    {
        onSlidingStop();
        yield break;
    }

    public IEnumerator CoResultCommunication(BattleGameMaster gameMaster, BattlePostInfoResponse? gvgResult, ArenaBattlePostInfoResponse? arenaResult, Sprite? backgroundSprite) { yield break; }
}
