using System;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Whose story? A leaning wall of portraits.</summary>
public sealed class StoryCharacterSelectScene : StoryScene
{
    const int CellsInRow = 3;

    [Layout] StoryCharacterSelectList list = null!;
    [Layout] SceneObject itemTemplate = null!;

    UserStoryInfoResponse info = null!;

    static TutorialManager Guide => BaseScene.instance!.tutorialManager;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        info = ((StoryCharacterSelectSceneParam)sceneParam).userStoryInfoResponse;
        list.Append(new UserStoryData(info).userCharacterStoryDatas.Chunk(CellsInRow).Select(stories => new StoryCharacterSelectListData(itemTemplate, stories, OnClickCharacter)));
    }

    protected override void PutAway() => list.PutAway();

    protected override Sequence SlideIn() => list.SlideIn();

    protected override Sequence SlideOut() => list.SlideOut();

    /// <summary>A story that has just opened is shown to the player.</summary>
    protected override void OnShown()
    {
        if (!Guide.charaStoryTutorialStarted) return;
        var rows = list.itemsData;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].data.stories.Any(static story => story.characterMasterId == Guide.charaStoryTutorialCharacterId)) list.ShowAround(i);
        var cell = list.displayedItems.SelectMany(static row => ((StoryCharacterSelectListItem)row).cells).FirstOrDefault(static cell => cell.story?.characterMasterId == Guide.charaStoryTutorialCharacterId);
        if (cell == null)
        {
            Debug.LogError("開放したキャラストーリーのキャラが見つからないです");
            return;
        }
        list.scrollRect.Vertical = false;
        TutorialManager.SetTag(TutorialManager.TagName.Tutorial1, cell.Object);
        Guide.SpotlightShow(TutorialManager.TagName.Tutorial1, cell.Rect, handDirection: TutorialHand.Direction.UpRight, handOffset: new(50, 40));
    }

    protected override void OnClickBackButton()
    {
        var question = Services.Get<UserService>().StoryInfo(ct);
        Leave(SlideOut(), question, () => StorySceneUtil.ChangeStoryTopScene(question.Result));
    }

    void OnClickCharacter(UserCharacterStoryData story)
    {
        if (Guide.charaStoryTutorialStarted) Guide.SpotlightHide();
        Leave(SlideOut(), null, () => sceneManager.ChangeScene<StoryCharacterEpisodeScene>(new StoryCharacterEpisodeSceneParam(story.characterMasterId, info, null)));
    }
}

public sealed record StoryCharacterSelectSceneParam(UserStoryInfoResponse userStoryInfoResponse);

/// <param name="stories">At most as many as a row has cells.</param>
public sealed record StoryCharacterSelectListData(SceneObject itemPrefab, UserCharacterStoryData[] stories, Action<UserCharacterStoryData> onClick) : IResizableScrollListItemData;

public sealed class StoryCharacterSelectList : StoryList<StoryCharacterSelectListData>;
