using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The scenarios of one episode, whatever its kind. Here they are begun.</summary>
public abstract class StoryScenarioScene : StoryScene
{
    [Layout] protected StoryScenarioList list = null!;
    [Layout] protected StoryPanel panel = null!;
    [Layout] protected SceneObject itemTemplate = null!;

    /// <param name="displayed">Brought into the middle.</param>
    protected void Fill<T>(List<UserScenarioData<T>> scenarios, ChallengeInfoResponse? goals, Func<T, string> getLockMessage, T? displayed, bool isRewardClosed = false) where T : class, IStoryMasterData
    {
        list.ClearData();
        list.Append(scenarios.Select(scenario => new StoryScenarioListData(
            itemTemplate, scenario, goals?.challengeInfo.Find(goal => ReferenceEquals(goal.storyMaster, scenario.scenarioData)), getLockMessage(scenario.scenarioData), OnClickRow, OnClickReward)
            { isRewardClosed = isRewardClosed }));
        list.ShowAround(scenarios.FindIndex(scenario => scenario.scenarioData == displayed));
    }

    /// <summary>The page before has the same panel.</summary>
    protected virtual bool IsPanelThere => false;

    protected override void PutAway()
    {
        if (!IsPanelThere) panel.PutAway();
        list.PutAway();
    }

    protected override Sequence SlideIn() => IsPanelThere ? list.SlideIn() : new Sequence().Append(panel.SlideIn()).Join(list.SlideIn());

    protected override Sequence SlideOut() => new Sequence().Append(panel.SlideOut()).Join(list.SlideOut());

    protected abstract void Begin(IUserScenarioData scenario);

    /// <summary>Says why it cannot begin now; only some stories ask.</summary>
    protected virtual bool IsRefused() => false;

    /// <summary>Of its episode, or cleared as a whole.</summary>
    protected static bool IsCleared(int id, int? lastUnlocked, bool? isEpisodeCleared) => id < lastUnlocked || isEpisodeCleared == true;

    protected void OnClickRow(StoryScenarioListData row)
    {
        list.scrollRect.StopMovement();
        if (row.challengeInfo is { canGetReward: false } && row.scenario.story.type != Story.Type.Adv)
            generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
                .SetTitle("ドロップ報酬獲得上限オーバー").SetMessage("1日のドロップ報酬獲得上限を超えているため、\nこのストーリーをクリアしても\n戦利品は獲得できません。")
                .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(() => Begin(row.scenario)).Open();
        else if (!IsRefused()) Begin(row.scenario);
    }

    protected void OnClickReward(StoryScenarioListData row)
    {
        SoundData.Play(SoundData.CommonSe.PopupOpen);
        list.scrollRect.StopMovement();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<StoryRewardConfirmWindow>(wait.Dispose, new StoryRewardConfirmWindowParam(row.scenario.story, row.challengeInfo));
    }
}
