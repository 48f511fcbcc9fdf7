using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>At the left of a list of scenarios: what they belong to, and a way to the others.</summary>
public sealed class StoryPanel : BaseScript
{
    const float Outside = -800;
    const double SlideSeconds = 4 * Const.spf;
    const float LeaderSize = 0.84f;

    static readonly Vector2 leaderNeck = new(146, 500);
    static readonly Vector2[] leaderWindow = [new(-10, 176), new(424, 150), new(318, 650), new(-10, 650)];

    [Layout] UiRect buttonRoot = null!;
    [Layout] PlateButton button = null!;
    [Layout] UiRect infoRoot = null!;
    [Layout] UIMeshPolygon picture = null!;
    [Layout] Sprite? heroGround = null;
    [Layout] HeroPortrait portrait = null!;

    /// <summary>Whoever stands behind.</summary>
    [Layout] HeroPortrait companion = null!;

    /// <summary>Awakenings.</summary>
    [Layout] List<Image> stars = [];
    [Layout] Sprite starSprite = null!;
    [Layout] Sprite emptyStarSprite = null!;
    [Layout] Text number = null!;
    [Layout] Text title = null!;
    [Layout] HalvoRemainTimeIcon remain = null!;

    Vector2 buttonPlace, infoPlace;
    Action? onClick;
    bool asksToBeTapped;

    UiRect Words => button.Object.GetBelow<Text>()!.Rect;

    /// <summary>Done when the picture is there; without one the panel works, too.</summary>
    public Operation ShowEpisode(string title, string number, Operation<Asset<Sprite>> load, Term? term = null)
    {
        (this.title.Value, this.number.Value) = (title, number);
        remain.Show(term);
        portrait.Object.Active = companion.Object.Active = false;
        ShowStars(null);
        return load.OnCompleted((Operation<Asset<Sprite>> done) =>
        {
            if (done.Success && done.Result?.AssetObject is { } sprite && !this.IsGone()) picture.ReplaceSprite(sprite);
        });
    }

    public Operation ShowCharacter(CharacterMasterData character, CharacterLargeData? owned)
    {
        title.Value = character.npc?.name ?? "";
        number.Value = owned == null ? JobData.GetName(character.jobId) : $"{JobData.GetName(character.jobId)}　Lv.{owned.level}";
        remain.Show(null);
        picture.ReplaceSprite(heroGround);
        picture.Color = character.GetColour();
        portrait.Object.Active = true;
        companion.Object.Active = false;
        ShowStars(owned?.limitBreakLevel);
        return portrait.Show(character);
    }

    /// <summary>The house of the player's faction, and the two who lead it.</summary>
    public void ShowFaction(string title, string number)
    {
        (this.title.Value, this.number.Value) = (title, number);
        remain.Show(null);
        ShowStars(null);
        var leaders = MyUserData.Instance?.GetFactionData();
        portrait.Object.Active = companion.Object.Active = leaders != null;
        if (leaders is not { } faction) return;
        portrait.Pose(leaderNeck, LeaderSize, leaderWindow);
        portrait.Person.SetupByNpcId(faction.leaderNpcId);
        companion.Person.SetupByNpcId(faction.subleaderNpcId);
        FactionData.LoadHomeBgAsync(Object, faction.id).OnCompleted((Operation<Asset<Sprite>> done) =>
        {
            if (done.Success && done.Result?.AssetObject is { } sprite && !this.IsGone()) picture.ReplaceSprite(sprite);
        });
    }

    /// <param name="onClick">Without it there is no button.</param>
    /// <param name="asksToBeTapped">Its words swell and shrink.</param>
    public void SetButton(string text, Action? onClick, bool asksToBeTapped = false)
    {
        (this.onClick, this.asksToBeTapped) = (onClick, asksToBeTapped);
        buttonRoot.Object.Active = onClick != null;
        button.text = text;
    }

    public Sequence SlideIn()
    {
        PutAway();
        return new Sequence().Append(buttonRoot.MoveTo(buttonPlace, SlideSeconds)).Insert(Const.spf, infoRoot.MoveTo(infoPlace, SlideSeconds)).OnComplete(Pulse);
    }

    public Sequence SlideOut()
    {
        Stop();
        return new Sequence().Append(buttonRoot.MoveXTo(Outside, SlideSeconds)).Join(infoRoot.MoveXTo(Outside, SlideSeconds));
    }

    public void PutAway()
    {
        Stop();
        buttonRoot.X = infoRoot.X = Outside;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (buttonPlace, infoPlace) = (buttonRoot.AnchoredPosition, infoRoot.AnchoredPosition);
    }

    [Layout] void OnClickButton() => onClick?.Invoke();

    /// <param name="level">Null for stories without a hero whom the player has.</param>
    void ShowStars(int? level)
    {
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Object.Active = level != null;
            stars[i].Sprite = i < level ? starSprite : emptyStarSprite;
        }
    }

    void Pulse()
    {
        if (asksToBeTapped) Words.ScaleTo(1.1f, 0.9).Ease(Ease.InOutSine).Loops(-1, LoopKind.BackAndForth);
    }

    void Stop()
    {
        Tweens.Kill(Words);
        Words.LocalScale = Vector3.One;
        Tweens.Kill(buttonRoot);
        Tweens.Kill(infoRoot);
    }
}
