using System;
using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>After a battle of the factions: the scores, the place that was fought for, the best players, and the rewards with the question for another fight.</summary>
public sealed class BattleResultWindow : SceneRoot, IBattleResultWindow
{
    [Layout] Canvas canvas = null!;
    [Layout] BattleResultScoreBoard scoreBoard = null!;
    [Layout] BattleResultSpotBoard spotBoard = null!;
    [Layout] BattleResultMvpBoard mvpBoard = null!;
    [Layout] BattleResultRewardBoard rewardBoard = null!;

    BattleResultWindowParam _param = null!;
    Panel _display;
    bool _isDecideRematch;

    public enum Panel { None = 0, Score = 1, Spot = 2, Mvp = 3, Reward = 4, Friend = 5 }

    BattlePostInfoResponse Response => _param.response;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (BattleResultWindowParam)sceneParam;
        if (Response.resultType == Battle.ResultType.Win && MyUserData.Instance!.battleWinCount == 1) notificationManager.ShowNotification("リーダーにルビーを献上できるようになりました！");
        Occasions.Note(Response.resultType, isRankUp: Response.afterBattleRank.classNo < Response.beforeBattleRank.classNo);
        if (Response.beforeBattleRank.classNo != Response.afterBattleRank.classNo) GpgsManager.ReportAchievement(Response.afterBattleRank.classNo);
    }

    public void Show()
    {
        canvas.Enabled = true;
        foreach (var board in new BattleResultBoard[] { scoreBoard, spotBoard, mvpBoard, rewardBoard }) board.SetBackground(_param.backgroundSprite);
        scoreBoard.Setup(Response, UpdateNextPanel);
        spotBoard.Setup(Response, UpdateNextPanel);
        mvpBoard.Setup(Response, UpdateNextPanel);
        rewardBoard.Setup(Response, OnClickRematchAccepted, OnClickRematchCanceled);
        // Its light would reach over the other boards from where it waits.
        if (Response.mvpUser == null) mvpBoard.Object.Active = false;
        _param.proceedManager?.rematchAnswers.Watch(ShowAnswer);
        UpdateNextPanel();
    }

    /// <summary>The others are gone: there is nothing to wait for.</summary>
    public void OnConnectionClose()
    {
        if (!_isDecideRematch) GoToBattles();
    }

    protected override IEnumerable<string> GetSoundNames() =>
        ["se_battle_level_up", "se_battle_level_up_gage", "se_battle_cb", "se_box_open", "se_result_stamp_one", "se_result_stamp_mvp", "se_arena_level_up_l_1", "se_arena_level_up_l_2", "se_arena_level_up_l_3"];

    protected override void Format()
    {
        RemoveHandler();
        base.Format();
    }

    void UpdateNextPanel()
    {
        BattleResultBoard? BoardOf(Panel panel) => panel switch { Panel.Score => scoreBoard, Panel.Spot => spotBoard, Panel.Mvp => mvpBoard, Panel.Reward => rewardBoard, _ => null };
        BoardOf(_display)?.SlideOut();
        if (_display == Panel.Reward)
        {
            EndChangeScene();
            return;
        }
        _display = _display == Panel.Spot && Response.mvpUser == null ? Panel.Reward : _display + 1;
        BoardOf(_display)!.SlideIn();
    }

    void OnClickRematchAccepted()
    {
        if (_isDecideRematch) return;
        if (MyUserData.Instance!.userBattleItems.Count >= MasterData.Constant.MAX_USER_BATTLE_ITEM_AMOUNT)
        {
            PopupUtil.ShowAlert("エラー", "ギア所持上限を超えているため\n再戦できません [7017]\n装備アイテムを減らしてください").OnClose(OnClickRematchCanceled);
            return;
        }
        _isDecideRematch = true;
        RemoveHandler();
        var accept = Services.Get<BattlePostService>().RematchAccept(_param.proceedManager.logic.battleId);
        accept.OnCompleted(_ =>
        {
            if (!accept.Success)
            {
                HalvoMultiplayerServiceManager.Instance.DisconnectAsync().OnCompleted(_ => HandleRematchException(accept.Exception));
                return;
            }
            _param.proceedManager.AcceptRematch();
            _param.proceedManager.RequestChangeScene<BattleMatchingScene>(new BattleMatchingScene.SceneParam(accept.Result.roomId, Room.PrivacyType.RoomMemberOnly));
        });
    }

    void OnClickRematchCanceled()
    {
        if (_isDecideRematch) return;
        _isDecideRematch = true;
        RemoveHandler();
        HalvoMultiplayerServiceManager.Instance.DisconnectAsync().OnCompleted(left =>
        {
            if (!left.Success)
            {
                UpdateNextPanel();
                return;
            }
            var cancel = Services.Get<BattlePostService>().RematchCancel(_param.proceedManager.logic.battleId);
            cancel.OnCompleted(_ =>
            {
                if (cancel.Success) UpdateNextPanel();
                else HandleRematchException(cancel.Exception);
            });
        });
    }

    void HandleRematchException(Exception? exception)
    {
        if (ErrorData.GetFromException(exception) is { actionType: Error.ActionType.ApplicationDecide } error)
            PopupUtil.ShowAlert("抗争", error.message).OnClose(UpdateNextPanel);
        else UpdateNextPanel();
    }

    void ShowAnswer(long userId, bool isAccepted)
    {
        if (Response.roomUsers.Find(user => user.user.id == userId) is { } member) rewardBoard.SetPlayAgain(member, isAccepted);
    }

    void RemoveHandler() => _param.proceedManager?.rematchAnswers.StopWatching();

    void EndChangeScene()
    {
        if (Response.resultType == Battle.ResultType.Lose && TutorialUtil.IsPlayableEnhanceTutorial())
        {
            guide.growthTutorialStarted = true;
            _param.proceedManager.RequestChangeScene<MyPageScene>(null);
        }
        else GoToBattles();
    }

    void GoToBattles() => _param.proceedManager.RequestChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.BattleList, null, ""));
}
