using System;
using System.Collections.Generic;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What a won quest has brought, and the ways on: back to the stories, the same again, or the next scenario.</summary>
public sealed class BattlePveResultWindow : SceneRoot
{
    /// <summary>Of the cover, so that whatever goes wrong behind it can be told.</summary>
    const int UnderPopups = 290;

    [Layout] StoryResultBase panel = null!;
    [Layout] Canvas cover = null!;
    [Layout] HalvoTransitionFire transition = null!;

    BattlePveResultWindowParam _param = null!;
    UserStoryInfoResponse? _storyInfo;
    Operation<UserStoryInfoResponse>? _storyInfoOperation;
    bool _isOnClickOkButton;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (BattlePveResultWindowParam)sceneParam;
        _storyInfo = _param.storyInfo;
        Occasions.Latest = Occasion.Story;
    }

    public override void StartScene()
    {
        base.StartScene();
        panel.Setup(StoryResultBaseParam.AfterBattle(
            _param.iStoryMasterData, _param.pveResultInfoResponse, NextStory.Find(_param.iStoryMasterData) != null, OnClickOkButton, OnClickRetryButton, OnClickNextButton));
        if (_storyInfo == null) _storyInfoOperation = Services.Get<UserService>().StoryInfo(ct);
    }

    protected override IEnumerable<string> GetSoundNames() => ["se_limit_break_star", "se_box_open"];

    /// <summary>Only the first time.</summary>
    void OnClickOkButton(StoryResultBaseParam result)
    {
        if (_isOnClickOkButton) return;
        _isOnClickOkButton = true;
        transition.Burn(() =>
        {
            cover.Order = UnderPopups;
            Leave(result.isFirstTimeCleared);
        });
    }

    void OnClickRetryButton() => WarnOfLimit(_param.questId, static () => BattleScene.instance?.Retry());

    void OnClickNextButton()
    {
        if (_storyInfo == null && _storyInfoOperation is { IsCompleted: true, Success: true }) _storyInfo = _storyInfoOperation.Result;
        if (_storyInfo == null || NextStory.Find(_param.iStoryMasterData) is not { } next || NextStory.ToStart(next, _storyInfo) is not { } story)
        {
            OnClickOkButton(panel.param!);
            return;
        }
        WarnOfLimit(next.questId, () =>
        {
            if (_isOnClickOkButton) return;
            var handover = new BattleResumeScene.Param(_param.questId, null, false, story);
            if (BattleScene.instance is { } battle) battle.RequestChangeScene<BattleResumeScene>(handover);
            else sceneManager.ChangeScene<BattleResumeScene>(handover);
        });
    }

    void Leave(bool isFirstTimeCleared)
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.Read1_5)) BattleScene.instance?.RequestChangeScene<TutorialLoadingScene>(new TutorialLoadingScene.Param(TutorialUtil.GetLastClearedBattle(), isSendClear: false));
        else if (BattleScene.instance is { } battle) battle.RequestChangeToStoryScene(isCleared: true, isFirstTimeCleared);
        else StorySceneUtil.ChangeSceneAfterStoryFinished(_param.questId, true, isFirstTimeCleared);
    }

    void WarnOfLimit(int? questId, Action then)
    {
        if (!_param.IsRewardLimitExceeded(questId))
        {
            then();
            return;
        }
        generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("ドロップ報酬獲得上限オーバー").SetMessage("1日のドロップ報酬獲得上限を超えているため、\nこのストーリーをクリアしても\n戦利品は獲得できません。")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(then).Open();
    }
}
