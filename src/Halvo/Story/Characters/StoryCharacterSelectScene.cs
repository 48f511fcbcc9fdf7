using System;
using System.Collections.Generic;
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

    IEnumerable<StoryCharacterSelectListItemCell> Cells => list.displayedItems.SelectMany(static row => ((StoryCharacterSelectListItem)row).cells).Where(static cell => cell.Object.Active);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        info = ((StoryCharacterSelectSceneParam)sceneParam).userStoryInfoResponse;
        list.Append(new UserStoryData(info).userCharacterStoryDatas.Chunk(CellsInRow).Select(stories => new StoryCharacterSelectListData(itemTemplate, stories, OnClickCharacter)));
    }

    protected override void PutAway()
    {
        foreach (var cell in Cells) cell.PutAway();
    }

    protected override Sequence SlideIn()
    {
        PutAway();
        return Each(Cells, static cell => cell.SlideIn());
    }

    protected override Sequence SlideOut() => SlideOut(Cells);

    /// <summary>One after the other.</summary>
    static Sequence Each(IEnumerable<StoryCharacterSelectListItemCell> cells, Func<StoryCharacterSelectListItemCell, Tween> slide)
    {
        var all = new Sequence();
        var count = 0;
        foreach (var cell in cells) all.Insert(count++ * Const.spf, slide(cell));
        return all;
    }

    Sequence SlideOut(IEnumerable<StoryCharacterSelectListItemCell> cells)
    {
        list.scrollRect.StopMovement();
        return Each(cells, static cell => cell.SlideOut());
    }

    /// <summary>A story that has just opened is shown to the player.</summary>
    protected override void OnShown()
    {
        if (!guide.charaStoryTutorialStarted) return;
        var rows = list.itemsData;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].data.stories.Any(story => story.characterMasterId == guide.charaStoryTutorialCharacterId)) list.ShowAround(i);
        var cell = Cells.FirstOrDefault(cell => cell.story?.characterMasterId == guide.charaStoryTutorialCharacterId);
        if (cell is not { story.isSelectable: true })
        {
            Debug.LogError("開放したキャラストーリーのキャラが見つからないです");
            // Whoever is led to nobody would never get home.
            guide.charaStoryTutorialCharacterId = 0;
            return;
        }
        list.scrollRect.Vertical = false;
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, cell.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, cell.Object.GetBelow<ButtonBase>()!.Rect, handDirection: TutorialHand.Direction.UpRight, handOffset: new(50, 40));
    }

    protected override void OnClickBackButton()
    {
        var question = Services.Get<UserService>().StoryInfo(ct);
        Leave(SlideOut(), question, () => StorySceneUtil.ChangeStoryTopScene(question.Result));
    }

    void OnClickCharacter(UserCharacterStoryData story)
    {
        if (guide.charaStoryTutorialStarted) guide.SpotlightHide();
        var leaving = new Sequence().Append(SlideOut(Cells.Where(cell => cell.story != story))).Append(SlideOut(Cells.Where(cell => cell.story == story)));
        Leave(leaving, null, () => sceneManager.ChangeScene<StoryCharacterEpisodeScene>(new StoryCharacterEpisodeSceneParam(story.characterMasterId, info, null)));
    }
}

public sealed record StoryCharacterSelectSceneParam(UserStoryInfoResponse userStoryInfoResponse);

/// <param name="stories">At most as many as a row has cells.</param>
public sealed record StoryCharacterSelectListData(SceneObject itemPrefab, UserCharacterStoryData[] stories, Action<UserCharacterStoryData> onClick) : IResizableScrollListItemData;

public sealed class StoryCharacterSelectList : StoryList<StoryCharacterSelectListData>;
