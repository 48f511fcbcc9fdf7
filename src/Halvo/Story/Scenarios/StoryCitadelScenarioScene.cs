using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The story of all factions, as far as it is published, the latest season first.</summary>
public sealed class StoryCitadelScenarioScene : StoryScenarioScene, ILinkTarget
{
    StoryFactionScenarioSceneParam param = new(null, null);

    public static object ReadLink(string? text, object? from) => new StoryFactionScenarioSceneParam(null, null);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as StoryFactionScenarioSceneParam ?? throw new ArgumentException("sceneParam is undefiend type");
    }

    public override void InitAsync(Action onComplete)
    {
        var info = param.userStoryInfoResponse is { } known ? Operation<UserStoryInfoResponse>.Complete(known) : Services.Get<UserService>().StoryInfo(ct);
        info.OnCompleted((Operation<UserStoryInfoResponse> call) =>
        {
            if (!call.Success)
            {
                base.InitAsync(onComplete);
                sceneManager.CancelLoading();
                return;
            }
            var seasons = new UserStoryData(call.Result!).userFactionEpisodeDatas;
            var goals = seasons.ConvertAll(season => Services.Get<StoryService>().ChallengeInfo(null, null, null, season.episodeData.id));
            Operation.WaitAll(goals).OnCompleted(_ =>
            {
                Fill(seasons, [.. goals.Where(static goal => goal.Success).SelectMany(static goal => goal.Result!.challengeInfo)]);
                base.InitAsync(onComplete);
            });
        });
    }

    protected override void OnClickBackButton()
    {
        var question = Services.Get<UserService>().StoryInfo(ct);
        Leave(SlideOut(), question, () => StorySceneUtil.ChangeStoryTopScene(question.Success ? question.Result : null), isAnswerNeeded: false);
    }

    protected override void Begin(IUserScenarioData scenario)
    {
        var story = (FactionStoryMasterData)scenario.story;
        if (!TutorialUtil.GetIsAllBattleCleared())
        {
            if (story is not { factionStoryEpisodeMasterId: 1, scenarioNumber: 4 }) return;
            guide.EnableRaycasts();
        }
        StorySceneUtil.StartFactionStoryScenario(story);
    }

    void Fill(List<UserEpisodeData<FactionStoryEpisodeMasterData, FactionStoryMasterData>> seasons, List<ChallengeInfoData> goals)
    {
        var rows = new List<StoryScenarioListData>();
        var now = DateTimeUtil.Now;
        foreach (var season in seasons)
        {
            DateTime? published = null;
            foreach (var scenario in season.userScenarioDatas.Where(scenario => scenario.scenarioData.publishAt <= now))
            {
                var story = scenario.scenarioData;
                var row = new StoryScenarioListData(itemTemplate, scenario, goals.Find(goal => goal.factionStoryMasterId == story.id), "", OnClickRow, OnClickReward) { subTitle = $"{season.episodeData.lastScenarioTime:yyyy/M/d} 更新" };
                if (published != story.publishAt) rows.Add(row with { partition = published == null ? $"第{season.episodeNumber}シーズン" : "" });
                published = story.publishAt;
                rows.Add(row);
            }
        }
        list.Append(rows);
        list.ShowAround(rows.FindIndex(row => row.scenario.story == param.displayedStoryData));
        panel.SetButton("", null);
        panel.ShowFaction(MyUserData.Instance!.GetFactionName(), seasons.Count > 0 ? $"{seasons[0].episodeData.lastScenarioTime:yyyy/M/d} 更新" : "");
    }
}

/// <param name="displayedStoryData">Shown in the middle.</param>
/// <param name="userStoryInfoResponse">Fetched if it is missing.</param>
public sealed record StoryFactionScenarioSceneParam(FactionStoryMasterData? displayedStoryData, UserStoryInfoResponse? userStoryInfoResponse);
