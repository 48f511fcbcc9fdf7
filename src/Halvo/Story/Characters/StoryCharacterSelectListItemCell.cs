using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody on the wall: dark and locked until his story can be read.</summary>
public sealed class StoryCharacterSelectListItemCell : BaseScript, IUiComponent
{
    const float Way = 1136;
    const double SlideSeconds = 4 * Const.spf;

    static readonly Color dark = Color.Parse("#2B2435");

    [Layout] ButtonBase button = null!;
    [Layout] Image ground = null!;
    [Layout] List<Sprite> grounds = [];
    [Layout] Sprite closedGround = null!;
    [Layout] HeroPortrait portrait = null!;
    [Layout] SceneObject lockRoot = null!;
    [Layout] SceneObject footer = null!;
    [Layout] Text footerText = null!;
    [Layout] SceneObject meeting = null!;
    [Layout] Text meetingText = null!;
    [Layout] List<Image> stars = [];
    [Layout] Sprite starSprite = null!;
    [Layout] Sprite emptyStarSprite = null!;
    [Layout] SceneObject newImage = null!;

    Action<UserCharacterStoryData>? onClick;
    float place;

    public UserCharacterStoryData? story { get; private set; }

    public Tween SlideIn() => Rect.MoveXTo(place, SlideSeconds);

    public Tween SlideOut() => Rect.MoveXTo(place + Way, SlideSeconds);

    public void PutAway()
    {
        Tweens.Kill(Rect);
        Rect.X = place + Way;
    }

    public void Setup(UserCharacterStoryData story, int number, Action<UserCharacterStoryData> onClick)
    {
        (this.story, this.onClick) = (story, onClick);
        // It may have left the page with somebody else.
        if (!Tweens.IsActive(Rect)) Rect.X = place;
        var level = story.userCharacterData?.limitBreakLevel ?? 0;
        button.SetInteractable(story.isSelectable);
        ground.Sprite = story.isSelectable ? grounds[number % grounds.Count] : closedGround;
        lockRoot.Active = !story.isSelectable;
        meeting.Active = !story.isSelectable;
        if (meeting.Active) meetingText.Value = TellMeeting(story.characterMasterId);
        footer.Active = story is { isSelectable: true, isGotCharacter: true };
        footerText.Value = level > 0 ? "覚醒" : "キャラ獲得済";
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Object.Active = footer.Active && level > 0;
            stars[i].Sprite = i < level ? starSprite : emptyStarSprite;
        }
        newImage.Active = story.hasNewScenario;
        portrait.Show(story.characterData).OnCompleted(load =>
        {
            if (!load.Success || this.story != story || this.IsGone()) return;
            portrait.Person.color = story.isSelectable ? Color.White : dark;
            portrait.Person.eyeTweenType = story.isSelectable ? CharacterImageBase.EyeTweenType.Tweening : CharacterImageBase.EyeTweenType.Stoped;
        });
    }

    static string TellMeeting(int characterId) =>
        MasterData.gamestorymasters.FirstOrDefault(row => row.unlockCharacterId == characterId) is { gameStoryEpisodeMasterData: { } episode } story
            ? $"エピソード{episode.episodeNumber}・シナリオ{story.scenarioNumber}で会える"
        : MasterData.eventstorymasters.Any(row => row.unlockCharacterId == characterId) ? "イベントのお話で会える" : "いつか会える";

    protected override void OnCreate()
    {
        base.OnCreate();
        place = Rect.X;
    }

    [Layout]
    void OnClickCharacterSelectButton()
    {
        if (story != null) onClick?.Invoke(story);
    }
}
