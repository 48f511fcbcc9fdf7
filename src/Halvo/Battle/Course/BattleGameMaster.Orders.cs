using System;
using System.Collections;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The course of orders, waves and bosses.</summary>
public sealed partial class BattleGameMaster
{
    public void ShowUiOnOrderStart() { }

    public void ShowTopUi() { }

    public void ShowBottomLeftUi() { }

    public void ShowBottomRightUi() { }

    public void PrepareOrder(bool isResumed) { }

    public void OnDidOrderStart(bool showBattleStartSpeak) { }

    public void OnOrderTimeEnd() { }

    public void OnOrderActionEnd() { }

    public void PlayInterTurnMessage(bool newWave) { }

    public void ShowInitialPositionMessage(DateTime initPosCanBeSetUntil) { }

    public void OnInitialPositionSettingEnd() { }

    public void OnDidSelectReserveTimeStart(DateTime endAt, IEnumerable<BattleCoreCharacter> knockedOutBattleCharacters) { }

    public void OnDidSelectReserveTimeEnd() { }

    public void OnBattleCharacterToActive(BattleCoreCharacter character) { }

    public void OnDidBattleEnd(Battle.ResultType result) { }

    public IEnumerator CoSetupWave() { yield break; }

    public IEnumerator CoProceedWave() { yield break; }

    public void OnProceedWaveAndHideScreen() { }

    public IEnumerator CoShowBoss() { yield break; }
}
