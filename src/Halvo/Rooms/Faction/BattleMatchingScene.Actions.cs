using System.Linq;
using Ardun.Plugins;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What one can do in the room.</summary>
public sealed partial class BattleMatchingScene
{
    /// <summary>What was asked here. It has no answer any more once the others are under way.</summary>
    GeneralPopup? _question;

    bool _hasEmoticons;

    void SetupEmoticons()
    {
        if (_hasEmoticons) return;
        _hasEmoticons = true;
        emoticonMenu.Setup(name =>
        {
            var type = new EmoticonType(name);
            self.PlayEmoticon(type);
            if (_logic is { disposed: false }) Send(_logic.RequestEmoticon(type.id));
        }, null);
        emoticonMenu.SetStyle(BattleEmoticonMenu.Style.Matching, EmoticonType.multiPlayerTypesForNonBattle);
    }

    void PlayEmoticon(long userId, EmoticonType type)
    {
        if (_currentViewStatus is ViewStatus.Matching or ViewStatus.Leaving) LoadingWindow?.PlayEmoticon(userId, type);
        else joinedUsers.Prepend(self).FirstOrDefault(user => !user.IsEmpty() && user.userId == userId)?.PlayEmoticon(type);
    }

    void CloseQuestion()
    {
        if (_question is { isClosing: false } open && !open.IsGone()) open.TryClose();
        _question = null;
    }

    [Layout]
    void OnClickReadyButton()
    {
        if (!_logicState.roomJoined || _logic == null || _drawingState?.myRoomUser is not { } me) return;
        if (_currentPhaseData!.GetCurrentWarPeriodEndAt(DateTimeUtil.Now) == null)
        {
            Leave("抗争終了", "抗争は終了しました。", FactionTopScene.DisplayView.Default);
            return;
        }
        if (me.status is not (Room.RoomUserStatus.Prepare or Room.RoomUserStatus.Ready)) return;
        reminder.Rest();
        var isReady = me.status == Room.RoomUserStatus.Ready;
        BaseScene.PlaySe(isReady ? "se_matching_cancel" : "se_matching_ok");
        if (isReady) CancelCountDown();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var request = isReady ? _logic.RequestUnready() : _logic.RequestReady();
        request.OnCompleted(_ => wait.Dispose());
        Send(request);
    }

    [Layout]
    void OnClickCharacterChangeButton()
    {
        if (!_logicState.roomJoined || _logic == null || _logicState.myRoomUser is not { status: Room.RoomUserStatus.Prepare } me) return;
        var next = me.nextCharacter;
        var request = _logic.RequestSwitchMainCharacter(next.id);
        request.ContinueWith(_ => ChosenVoice.Play(next.characterMaster!.npcId));
        Send(request);
    }

    [Layout]
    void OnClickPublish()
    {
        if (_logicState is not { isRoomHost: true, myRoomUser.status: Room.RoomUserStatus.Prepare } || _logicState.privacyType == Room.PrivacyType.Public) return;
        var question = _logicState.privacyType == Room.PrivacyType.Private ? "一度パスコードを解除すると\nもとに戻すことはできません。\nよろしいですか？" : "一度チーム限定を解除すると\nもとに戻すことはできません。\nよろしいですか？";
        roomPanel.SetPrivate(false);
        _question = PopupUtil.ShowConfirm("確認", question, isOk =>
        {
            // What has not been done is not shown as done.
            if (isOk && _logic != null) Send(_logic.RequestRoomMakePublic(), () => roomPanel.SetPrivate(true));
            else roomPanel.SetPrivate(true);
        });
    }

    [Layout]
    void OnCopyClipboard()
    {
        if (!_logicState.roomJoined || _logicState.myRoomUser?.status == Room.RoomUserStatus.ReadyForMatching) return;
        UniPasteBoard.setClipBoardString(roomPanel.passcode);
        CopyClipboardPopup.Open(CopyClipboardPopup.CopyClipboardType.Password);
    }

    [Layout]
    void OnClickSendPush()
    {
        if (!_logicState.roomJoined || _logic == null || _logicState.roomStatus == Room.RoomStatus.MemberAllReady) return;
        _question = PopupUtil.ShowConfirm("一斉通知", "抗争参加要請をチームチャットに送信します。\nよろしいですか？", isOk =>
        {
            if (!isOk || _logic == null) return;
            var request = _logic.RequestNoticeToTeam();
            request.ContinueWith(_ =>
            {
                roomPanel.SetNoticed();
                PopupUtil.ShowAlert("一斉通知完了", "チームチャットに抗争参加要請を送信しました");
            });
            Send(request);
        });
    }

    [Layout] void OnClickSnsButton() => SNSWindow.OpenOwnChat(isMatching: true);

    void OnClickBackButton()
    {
        if (_currentViewStatus != ViewStatus.MemberWaiting || _logicState.roomStatus == Room.RoomStatus.MemberAllReady || _logicState.myRoomUser?.status == Room.RoomUserStatus.ReadyForMatching) return;
        _question = generalPopupManager.Create("return", GeneralPopupManager.PopupDesign.Circle).SetTitle("退出する").SetMessage("退出します。\nよろしいですか？")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(LeaveRoom).Open();
    }
}
