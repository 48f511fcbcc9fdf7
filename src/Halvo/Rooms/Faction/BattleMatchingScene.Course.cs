using System;
using System.Collections;
using Ardun;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>From the first wait through the countdown and the search into the battle, or out of the room.</summary>
public sealed partial class BattleMatchingScene
{
    const int NotTheRoomsFault = 3013;

    BattleMatchingState? _drawingState;
    ViewStatus _currentViewStatus;
    Routine? _coDraw, _coAllReady;

    /// <summary>Stands between the room and the battle.</summary>
    BattleLoadingWindow? LoadingWindow => sceneManager.GetScene<BattleLoadingWindow>();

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

    IEnumerator DrawAll(BattleMatchingState state)
    {
        var before = _currentViewStatus;
        if (state.roomMissing || state.roomStatus == Room.RoomStatus.Closed)
        {
            Leave("エラー", string.IsNullOrEmpty(state.roomMissingMessage) ? "ルームは解散しました" : state.roomMissingMessage, FactionTopScene.DisplayView.Default);
            yield break;
        }
        if (state.roomStatus == Room.RoomStatus.InBattle)
        {
            if (state is { battleId: { } battleId, battleStatus: { } status }) yield return CoExecuteBattle(battleId, status, state.battleInitPosCanBeSetUntil);
            yield break;
        }
        if (!state.roomJoined)
        {
            _currentViewStatus = ViewStatus.MemberWaiting;
            yield break;
        }
        DrawRoom(state);
        if (state.roomStatus == Room.RoomStatus.Matching)
        {
            _currentViewStatus = ViewStatus.Matching;
            _coAllReady = null;
            CloseQuestion();
            SetWaiting(false);
            LoadingWindow?.ShowAvatars(state.roomUsers);
            if (before != ViewStatus.Matching) yield return CoEnableMatching();
            LoadingWindow?.SetMatchingCancelAt(state.matchingCancelAt > DateTimeUtil.Now ? state.matchingCancelAt : null);
            yield break;
        }
        _currentViewStatus = ViewStatus.MemberWaiting;
        if (before == ViewStatus.Matching)
        {
            LoadingWindow?.Display(false, false);
            ShowRoom(true);
            var isRead = false;
            PopupUtil.ShowAlert("マッチング未成立", state.matchingCancelType switch
            {
                Battle.BattleMatchingCancelType.UserLeave => "ルームメンバーが切断しました。\n待ち合わせ画面に戻ります。",
                Battle.BattleMatchingCancelType.Timeout => "対戦相手が見つかりませんでした。\n待ち合わせ画面に戻ります。",
                _ => "",
            }).OnClose(() => isRead = true);
            while (!isRead) yield return null;
        }
        if (state.roomStatus != Room.RoomStatus.MemberAllReady)
        {
            CancelCountDown();
            yield break;
        }
        CloseQuestion();
        if (state.myRoomUser?.status == Room.RoomUserStatus.ReadyForMatching) SetWaiting(true);
        else _coAllReady ??= StartRoutine(CoAllReady());
    }

    /// <summary>Flames cover the room; behind them the search begins.</summary>
    IEnumerator CoEnableMatching()
    {
        HideCountDown();
        using (new ShieldObject(ShieldObject.Type.Clear))
        {
            var isBlack = false;
            transition.Object.Active = true;
            transition.Play(() => isBlack = true);
            while (!isBlack) yield return null;
            transition.Object.Active = false;
        }
        LoadingWindow?.Display(true, false);
        ShowRoom(false);
    }

    IEnumerator CoExecuteBattle(long battleId, Battle.BattleStatus status, DateTime? initPosCanBeSetUntil)
    {
        (_currentViewStatus, _nextIsBattleScene) = (ViewStatus.Leaving, true);
        BaseScene.PlaySe("se_matching_ok");
        LoadingWindow?.UpdateUIForEncount();
        while (sceneManager.isLoading) yield return null;
        yield return new WaitSeconds(1.5f);
        // The line stays open for the battle. Until that begins the window keeps the room's logic: members still call to each other.
        if (LoadingWindow == null) _logic?.Dispose();
        _logic = null;
        sceneManager.ChangeScene<BattleScene>(new BattleScene.SceneParam(battleId, status, BattleScene.GvgType.Gvg, isResume: false, initPosCanBeSetUntil), ignoreRemoveList: [typeof(SNSWindow)]);
    }

    IEnumerator CoAllReady()
    {
        generalBackButton.HideImmediately();
        countDownRoot.Object.Active = true;
        countDownNumber.Enabled = false;
        countDownRoot.LocalScale = default;
        yield return countDownRoot.ScaleTo(1, 0.2).Ease(Ease.OutBack).Ended;
        countDownNumber.Enabled = true;
        BaseScene.PlaySe("se_matching_cd");
        for (var i = 2; i >= 0; i--)
        {
            countDownNumber.Sprite = countDownSprites[i];
            countDownNumber.SetNativeSize();
            countDownNumber.Rect.LocalScale = default;
            yield return new Sequence().Append(countDownNumber.Rect.ScaleTo(1, 0.4).Ease(Ease.OutBack)).Wait(0.2).Append(countDownNumber.Rect.ScaleTo(0, 0.4).Ease(Ease.InBack)).Ended;
        }
        HideCountDown();
        SetWaiting(true);
        // It counts as running until the room knows of it. If that fails, the others wait for this player: he counts down again.
        Send(_logic!.RequestReadyForMatching(), () => (_coAllReady, _drawingState) = (null, null));
    }

    void CancelCountDown()
    {
        _coAllReady?.Stop();
        _coAllReady = null;
        generalBackButton.ShowImmediately();
        SetWaiting(false);
        HideCountDown();
    }

    /// <summary>The player has counted down; the others may still be at it.</summary>
    void SetWaiting(bool isWaiting)
    {
        afterCountDownRoot.Active = isWaiting;
        if (isWaiting) generalBackButton.HideImmediately();
    }

    void HideCountDown() => countDownRoot.Object.Active = false;

    void ShowRoom(bool isShown)
    {
        foreach (var canvas in roomCanvases) canvas.Object.Active = isShown;
        if (!isShown)
        {
            generalBackButton.HideImmediately();
            return;
        }
        generalHeader.Setup(nameof(BattleMatchingScene), GeneralHeader.DisplayType.Description).HideHeaderBackButton().ShowImmediately();
        generalBackButton.ShowImmediately();
        _drawingState = null;
    }

    void BeforeSceneChange()
    {
        LoadingWindow?.Display(false, true);
        _logic?.Disconnect();
        _logic?.Dispose();
        _logic = null;
        _coDraw?.Stop();
        _coAllReady?.Stop();
        (_coDraw, _coAllReady) = (null, null);
    }

    void Leave(string title, string message, FactionTopScene.DisplayView view)
    {
        var wasMatching = _currentViewStatus == ViewStatus.Matching;
        _currentViewStatus = ViewStatus.Leaving;
        BeforeSceneChange();
        // Behind the message stands the room, not nothing.
        if (wasMatching) ShowRoom(true);
        PopupUtil.ShowAlert(title, message).OnClose(() => GoBack(view));
    }

    void GoBack(FactionTopScene.DisplayView view) => sceneManager.ChangeScene<FactionTopScene>(new FactionTopScene.Param(view, null, ""));

    void LeaveRoom()
    {
        if (_logic == null) return;
        _currentViewStatus = ViewStatus.Leaving;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _logic.RequestLeave().OnCompleted(leave =>
        {
            wait.Dispose();
            BeforeSceneChange();
            // The title is on its way already.
            if (ErrorData.GetFromException(leave.Exception)?.actionType != Error.ActionType.ReturnToTop) GoBack(FactionTopScene.DisplayView.BattleList);
        });
    }

    /// <summary>The room's own errors end it; all others have been shown already.</summary>
    void HandleException(Exception? exception)
    {
        if (exception == null || ErrorData.GetFromException(exception) is not { } error || _currentViewStatus == ViewStatus.Leaving) return;
        if (error.actionType == Error.ActionType.ReturnToTop)
        {
            _currentViewStatus = ViewStatus.Leaving;
            BeforeSceneChange();
        }
        else if (error.actionType == Error.ActionType.ApplicationDecide && error.id != NotTheRoomsFault) Leave("抗争", error.message, FactionTopScene.DisplayView.BattleList);
    }

    void Send(Operation request, Action? onFailure = null) => request.OnCompleted(sent =>
    {
        if (sent.Success) return;
        onFailure?.Invoke();
        HandleException(sent.Exception);
    });
}
