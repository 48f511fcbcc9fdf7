using System;
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What only battles between players show.</summary>
public sealed partial class BattleOverlay
{
    BattleHandicapDisplay? _handicapDisplay;
    BattleInitialPositionMessage? _initialPositionMessage;
    BattleResultFinishAnimation? _resultFinish;

    /// <param name="character">Somebody who is stronger than usual.</param>
    public void PlayHandicapDisplay(BattleCoreCharacter character) =>
        Obtain(ref _handicapDisplay, _gvgAssetWindow?.handicapDisplayTemplate, safeAreaCanvas.Object).Play(character);

    public void CloseHandicapDisplay() => _handicapDisplay?.Close();

    public void ShowInitialPositionMessage(string teamName, Battle.OrderSequence orderSequence, DateTime endTime)
    {
        var message = Obtain(ref _initialPositionMessage, _gvgAssetWindow?.initialPositionMessageTemplate, FullScreen);
        message.Setup(emblemHolder.friend110, teamName, orderSequence, endTime);
        message.Show();
    }

    public void HideInitialPositionMessage() => _initialPositionMessage?.Hide();

    public void ShowSelectReservedWindow(DateTime endTime, IEnumerable<BattleCoreCharacter> knockedOuts) =>
        selectReservedWindow.Show(endTime, knockedOuts, safeAreaCanvasScale);

    public void HideSelectReservedWindow() => selectReservedWindow.Hide();

    public IEnumerator CoPlayResultFinishAnimation(
        Sprite? emblem, Battle.ResultType resultType, bool isThreeKnockOut, int myFactionId, BattleTeam.ArenaTeam arenaTeam, IReadOnlyList<NpcData> npcs, string why, Action onSlidingStop)
    {
        var colour = arenaTeam != BattleTeam.ArenaTeam.None ? FactionData.GetArenaBackColor(true) : FactionData.GetBrightColor(myFactionId);
        yield return Obtain(ref _resultFinish, _gvgAssetWindow?.resultFinishAnimationTemplate, FullScreen).CoPlay(emblem, resultType, isThreeKnockOut, colour, npcs, why, onSlidingStop);
    }

    public IEnumerator CoResultCommunication(BattleGameMaster gameMaster, BattlePostInfoResponse? gvgResult, ArenaBattlePostInfoResponse? arenaResult, Sprite? backgroundSprite)
    {
        var panel = SceneObject.Instantiate(_gvgAssetWindow!.resultCommunicationTemplate, safeAreaCanvas.Object);
        panel.Object.Active = true;
        panel.Setup(gameMaster, gvgResult, arenaResult, backgroundSprite, safeAreaCanvas);
        while (!panel.IsEnd())
        {
            panel.UpdatePerFrame(Time.Delta);
            yield return null;
        }
        panel.Object.Destroy();
    }
}
