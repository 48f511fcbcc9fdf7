using System;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed class StoryTopScene : UnbuiltScene
{
    [Layout] Text questName = null!;

    GameStoryMasterData[] quests = [];
    int index;

    public override void InitAsync(Action onComplete)
    {
        quests = [.. MasterData.gamestorymasters.Where(static story => story.questId is > 0 && !story.IsTutorial())];
        Services.Get<UserService>().StoryInfo(ct).OnCompleted(call =>
        {
            var reached = call.Success ? call.Result!.userGameStoryEpisodeInfo.Select(static info => info.lastUnlockedGameStoryMasterId).DefaultIfEmpty().Max() : 0;
            index = Math.Max(0, Array.FindLastIndex(quests, story => story.id <= reached));
            Show();
            base.InitAsync(onComplete);
        });
    }

    [Layout] void OnClickBefore() => Turn(-1);

    [Layout] void OnClickNext() => Turn(1);

    [Layout] void OnClickStart() => StorySceneUtil.StartGameStorySceanrio(quests[index], isSkipAdv: true, isSkipBattle: false, isCleared: false, isSkipCharacterSelect: true);

    void Turn(int step)
    {
        index = Math.Clamp(index + step, 0, quests.Length - 1);
        Show();
    }

    void Show() => questName.Value = $"{quests[index].episodeTitle}\n{quests[index].title}";
}
