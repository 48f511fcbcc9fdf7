using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>From the first wait to the battle, or out of the room.</summary>
public sealed partial class ArenaMatchingScene
{
    const int NotTheRoomsFault = 3013;

    ArenaMatchingState? _drawingState;
    ViewStatus _currentViewStatus;
    Routine? _coDraw;
    GeneralPopup? _leaveRoomPopup;
    bool _isSendSnsWindowNotification;
    int _currentMemberCount;

    void Connect(Action onComplete) => _logic!.Connect().OnCompleted(connect =>
    {
        if (!connect.Success) HandleException(connect.Exception);
        onComplete();
    });

    void AfterStartScene()
    {
        if (_logic == null) return;
        if (_logic.keepingConnected)
        {
            _coDraw = StartRoutine(CoUpdateDrawings());
            return;
        }
        generalPopupManager.AskToReconnect(() => Connect(AfterStartScene), LeaveRoom);
    }

    IEnumerator CoUpdateDrawings()
    {
        while (_currentViewStatus != ViewStatus.Leaving)
        {
            if (_drawingState?.revision != _logicState.revision)
            {
                _drawingState = _logicState.Copy();
                yield return DrawAll(_drawingState);
            }
            yield return null;
        }
    }

    IEnumerator DrawAll(ArenaMatchingState state)
    {
        var isFirst = _currentViewStatus == ViewStatus.Default;
        if (state.roomMissing || state.roomDissolveType != null)
        {
            TellDissolved(string.IsNullOrEmpty(state.roomMissingMessage) ? MessageOf(state.roomDissolveType) : state.roomMissingMessage);
            yield break;
        }
        _currentViewStatus = ViewStatus.MemberWaiting;
        List<ArenaMatchingUser> fresh = [];
        if (state.room != null)
        {
            fresh = DrawRoom(state);
            if (state.roomUsers!.Count > _currentMemberCount) BaseScene.PlaySe("se_battle_emote_yoroshiku");
            _currentMemberCount = state.roomUsers.Count;
        }
        if (isFirst)
        {
            fresh = [.. users];
            yield return new WaitSeconds(0.5f);
        }
        if (PlayUserList(fresh) is { } playing)
        {
            using (new ShieldObject(ShieldObject.Type.Clear))
                while (!playing.IsOver) yield return null;
            yield return new WaitSeconds(0.5f);
        }
        if (state.battleId is not { } battleId) yield break;
        if (!_isSendSnsWindowNotification && sceneManager.IsActive<SNSWindow>())
        {
            _isSendSnsWindowNotification = true;
            notificationManager.ShowNotification("マッチングが完了しました。画面が切り替わります。");
        }
        if (state.room != null && state.isFull) yield return CoExecuteBattle(battleId, state);
    }

    /// <summary>One after the other; gives the last movement.</summary>
    static Sequence? PlayUserList(List<ArenaMatchingUser> cards)
    {
        Sequence? last = null;
        var number = 0;
        foreach (var card in cards.Where(static card => card.isSetuped))
            last = new Sequence().Append(card.Show()).Wait(0).Delay(number++ * card.showFrame60 * 0.5 * Const.spf60);
        return last;
    }

    IEnumerator CoExecuteBattle(long battleId, ArenaMatchingState state)
    {
        _currentViewStatus = ViewStatus.Leaving;
        backButton.Active = false;
        _isSuccessMatching = true;
        // The line stays open for the battle.
        _logic?.Dispose();
        _logic = null;
        CloseLeavePopup();
        BaseScene.PlaySe("se_matching_ok");
        using (new ShieldObject(ShieldObject.Type.Clear)) yield return new WaitSeconds(2);
        var kind = _param.arenaRank is { } rank && TutorialUtil.CheckIsTutorialArena(rank) ? BattleScene.GvgType.TutorialArena : BattleScene.GvgType.Arena;
        sceneManager.ChangeScene<BattleScene>(new BattleScene.SceneParam(battleId, state.battleStatus!.Value, kind, isResume: false, state.battleInitPosCanBeSetUntil));
    }

    void BeforeSceneChange()
    {
        CloseLeavePopup();
        _logic?.Disconnect();
        _logic?.Dispose();
        _logic = null;
        _coDraw?.Stop();
        _coDraw = null;
    }

    void CloseLeavePopup()
    {
        if (_leaveRoomPopup is { isClosing: false } && !_leaveRoomPopup.IsGone()) _leaveRoomPopup.Close();
        _leaveRoomPopup = null;
    }

    static string MessageOf(ArenaRoom.RoomDissolveType? type) => type switch
    {
        ArenaRoom.RoomDissolveType.MatchingTimeout => "受付時間を過ぎたため、\nルームが解散されました",
        ArenaRoom.RoomDissolveType.RematchUserLeave => "参加メンバーが退出したので、\nルームが解散されました",
        ArenaRoom.RoomDissolveType.RematchUserCancel => "参加メンバーが再戦を拒否したので、\nルームが解散されました",
        null => "ルームは解散しました",
        _ => "",
    };

    void TellDissolved(string message)
    {
        _currentViewStatus = ViewStatus.Leaving;
        (_matchingCancelAt, _isMatchingCanceled) = (null, true);
        BeforeSceneChange();
        PopupUtil.ShowAlert("ArenaMatching", "ルーム解散", message).OnClose(GoBack);
    }

    void GoBack() => sceneManager.ChangeScene<ArenaTopScene>(_param.arenaTopMode, isAddHistory: false);

    void LeaveRoom()
    {
        if (_logicState.battleId != null || _logic == null) return;
        // From now on the room's end is no news.
        var (wait, before) = (new ShieldObject(ShieldObject.Type.Clear), _currentViewStatus);
        _currentViewStatus = ViewStatus.Leaving;
        _coDraw?.Stop();
        _logic.RequestLeave().OnCompleted(leave =>
        {
            wait.Dispose();
            if (leave.Success)
            {
                BeforeSceneChange();
                GoBack();
                return;
            }
            _currentViewStatus = before;
            HandleException(leave.Exception);
            // Without a line he is asked again.
            if (_currentViewStatus != ViewStatus.Leaving) AfterStartScene();
        });
    }

    void HandleException(Exception? exception)
    {
        if (exception == null || ErrorData.GetFromException(exception) is not { } error || _currentViewStatus == ViewStatus.Leaving) return;
        if (error.actionType == Error.ActionType.ReturnToTop)
        {
            _currentViewStatus = ViewStatus.Leaving;
            BeforeSceneChange();
        }
        else if (error.actionType == Error.ActionType.ApplicationDecide && error.id != NotTheRoomsFault) TellDissolved(error.message);
    }

    [Layout]
    void OnClickBackButton()
    {
        if (_logicState.battleId != null || _currentViewStatus == ViewStatus.Leaving) return;
        _leaveRoomPopup = generalPopupManager.Create("return", GeneralPopupManager.PopupDesign.Circle).SetTitle("退出する").SetMessage("退出します。\nよろしいですか？")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(LeaveRoom).Open();
    }

    [Layout]
    void OnClickNoticeButton()
    {
        if (_logicState.battleId != null) return;
        if (_logicState.roomId is not { } roomId)
        {
            PopupUtil.ShowAlert("エラー", "まだルームに参加していません。");
            return;
        }
        // One call is enough, however often he taps.
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<ArenaService>().NoticeToFaction(roomId, ct).OnCompleted(notice =>
        {
            wait.Dispose();
            if (notice.Success) PopupUtil.ShowAlert("お知らせ", "募集をユニオンチャットに投稿しました。");
        });
    }

    [Layout] void OnClickSnsButton() => SNSWindow.OpenOwnChat(isMatching: true);
}
