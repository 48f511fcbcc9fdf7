using System;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What only battles between players have: start cells, reserves, wishes to end an order early, feelings.</summary>
public sealed partial class BattleGameMaster
{
    public void ShowInitialPositionMessage(DateTime initPosCanBeSetUntil) =>
        overlay.ShowInitialPositionMessage(logic.isArena ? "ほかの2人は控え。倒れたら交代！" : MyUserData.Instance!.GetTeamName(), logic.friendTeam!.orderSequence, initPosCanBeSetUntil);

    public void OnInitialPositionSettingEnd()
    {
        overlay.HideInitialPositionMessage();
        actionButtonWindow.HideMoveRange(restoreCamera: false);
        actionButtonWindow.ClearSelectionMovingRange();
    }

    public void OnDidSelectReserveTimeStart(DateTime endAt, IEnumerable<BattleCoreCharacter> knockedOutBattleCharacters) =>
        overlay.ShowSelectReservedWindow(endAt, knockedOutBattleCharacters);

    public void OnDidSelectReserveTimeEnd() => overlay.HideSelectReservedWindow();

    public void OnBattleCharacterToActive(BattleCoreCharacter character) =>
        actionButtonWindow.OnBattleCharacterToActive(character, overlay.selectReservedWindow.IsLocatingShown());

    public void OnEndOrderRequest(BattleCoreCharacter sender)
    {
        emoticonController.Receive(sender, new EmoticonType(EmoticonType.InternalId.EndOrder));
        actionButtonWindow.OnEndOrderRequest(sender);
        controlPlayerWindow.OnEndOrderRequest(sender.userId == logic.myUserId);
    }

    public void OnRequestProceedOrderFailed() => controlPlayerWindow.OnRequestProceedOrderFailed();

    public void ReceiveEmoticon(BattleCoreCharacter? sender, EmoticonType type) => emoticonController.Receive(sender, type);

    /// <summary>Over the figure; for somebody who has fallen, beside his face at home.</summary>
    public void PlayEmoticon(BattleGamePlayer player, EmoticonType type)
    {
        if (!running || IsDisposed) return;
        if (player.isKnockedOutInView && !logic.isSettled)
        {
            if (actionButtonWindow.GetOverAvatarUiLocator(player.character) is { } locator) overAvatarUiManager.PlayEmoticon(locator, type);
            return;
        }
        if (!player.avatarController.isReady) return;
        overAvatarUiManager.PlayEmoticon(player.emoticonLocator, type, player.speaksSmall);
        player.PlayEmoticon(type);
        OnSpeakEvent(BattleSpeakManager.Type.Emoticon, player.character, null, null, type);
    }

    public void PlayEmoticon(BattleGamePlayer player, EmoticonType type, float delay)
    {
        _coroutineExecutor.Start(CoPlay());

        System.Collections.IEnumerator CoPlay()
        {
            yield return UserCoroutine.CoWait(delay);
            PlayEmoticon(player, type);
        }
    }
}
