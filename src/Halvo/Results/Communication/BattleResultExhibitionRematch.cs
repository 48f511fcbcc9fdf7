using System;
using System.Collections;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>After a practice fight: whether the same players fight again, and what the others say to it.</summary>
public sealed class BattleResultExhibitionRematch : BaseScript
{
    /// <summary>The rows from here on stand on a second strip.</summary>
    const int FirstHighRow = 3;

    const float AnswersWait = 0.2f;

    [Layout] ShowHideTween footer = null!;
    [Layout] ShowHideTween description = null!;
    [Layout] ShowHideTween playAgainBg = null!;
    [Layout] BattleResultWishPlayAgainUser[] wishes = [];
    [Layout] GenericButton yesButton = null!;
    [Layout] GenericButton noButton = null!;
    [Layout] Image lastPicture = null!;

    ArenaBattlePostInfoResponse _result = null!;
    bool _isShown, _isDecided;

    static BattleProceedManagerGvg? Battle => BattleScene.instance?.proceedManager as BattleProceedManagerGvg;

    public void Setup(ArenaBattlePostInfoResponse result)
    {
        _result = result;
        foreach (var user in result.arenaRoomUsers.Where(static user => user.roomUserStatus is Room.RoomUserStatus.RematchAccepted or Room.RoomUserStatus.RematchCanceled))
            SetPlayAgain(user, user.roomUserStatus == Room.RoomUserStatus.RematchAccepted);
        Battle?.rematchAnswers.Watch(ShowAnswer);
    }

    public void Show()
    {
        new Sequence().Append(footer.Show()).Append(description.Show()).Wait(AnswersWait).Call(() =>
        {
            _isShown = true;
            SlideInUsers();
        });
    }

    /// <summary>One no is enough: the same players do not come together again.</summary>
    public void SetPlayAgain(ArenaRoomUserInfoForPostBattleData member, bool accepts)
    {
        if ((Array.Find(wishes, row => row.userId == member.user.id) ?? Array.Find(wishes, static row => row.userId == 0)) is not { } row) return;
        row.Setup(member, accepts);
        SlideInUsers();
        if (accepts) return;
        yesButton.text = "仲間が帰りました";
        yesButton.SetInteractable(false);
        noButton.isOnlyAnswer = true;
    }

    protected override void Format()
    {
        Battle?.rematchAnswers.StopWatching();
        base.Format();
    }

    void MoveToArenaTop() => GoOn<ArenaTopScene>(null);

    /// <summary>The fighters go with the battle, at once. Until the next screen is there, their picture stays.</summary>
    void GoOn<T>(object? sceneParam) where T : SceneRootBase
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return WaitFrameEnd.Instance;
            lastPicture.Sprite = new Sprite(Screen.Capture());
            lastPicture.Enabled = true;
            Battle?.RequestChangeScene<T>(sceneParam);
        }
    }

    /// <summary>What the player should know is told first.</summary>
    void Leave(Exception? exception)
    {
        if (ErrorData.GetFromException(exception) is { actionType: Error.ActionType.ApplicationDecide } error)
            PopupUtil.ShowAlert("エキシビジョン", error.message).OnClose(MoveToArenaTop);
        else MoveToArenaTop();
    }

    void ShowAnswer(long userId, bool accepts)
    {
        if (_result.arenaRoomUsers.Find(user => user.user.id == userId) is { } member) SetPlayAgain(member, accepts);
    }

    void SlideInUsers()
    {
        if (!_isShown) return;
        if (wishes.Length > FirstHighRow && wishes[FirstHighRow].userId != 0) playAgainBg.Show();
        foreach (var row in wishes) row.SlideIn();
    }

    [Layout]
    void OnClickYes()
    {
        if (!Decide() || Battle is not { } battle) return;
        var accept = Services.Get<ArenaService>().RematchAccept(battle.logic.battleId);
        accept.OnCompleted(_ =>
        {
            if (!accept.Success)
            {
                HalvoMultiplayerServiceManager.Instance.DisconnectAsync().OnCompleted(_ => Leave(accept.Exception));
                return;
            }
            battle.AcceptRematch();
            GoOn<ArenaMatchingScene>(
                new ArenaMatchingScene.SceneParam(_result.afterUserArenaRank, accept.Result.roomId, _result.privacyType, passcode: null, isRematch: true, ArenaTopScene.Mode.Exhibition));
        });
    }

    [Layout]
    void OnClickNo()
    {
        if (!Decide() || Battle is not { } battle) return;
        HalvoMultiplayerServiceManager.Instance.DisconnectAsync().OnCompleted(left =>
        {
            if (!left.Success)
            {
                MoveToArenaTop();
                return;
            }
            var cancel = Services.Get<ArenaService>().RematchCancel(battle.logic.battleId);
            cancel.OnCompleted(_ => Leave(cancel.Exception));
        });
    }

    /// <returns>Whether this is the first answer. The second tap of a hurried player, on the button that led here, is none.</returns>
    bool Decide()
    {
        if (!_isShown || _isDecided) return false;
        _isDecided = true;
        Battle?.rematchAnswers.StopWatching();
        yesButton.SetInteractable(false);
        noButton.SetInteractable(false);
        return true;
    }
}
