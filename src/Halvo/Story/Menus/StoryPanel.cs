using System;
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

    [Layout] UiRect buttonRoot = null!;
    [Layout] PlateButton button = null!;
    [Layout] UiRect infoRoot = null!;
    [Layout] UIMeshPolygon picture = null!;
    [Layout] Sprite? heroGround = null;
    [Layout] HeroPortrait portrait = null!;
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
        portrait.Object.Active = false;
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
        return portrait.Show(character);
    }

    /// <summary>The house of the player's faction, and who leads it.</summary>
    public void ShowFaction(string title, string number)
    {
        (this.title.Value, this.number.Value) = (title, number);
        remain.Show(null);
        if (MyUserData.Instance?.GetFactionData() is not { } faction)
        {
            portrait.Object.Active = false;
            return;
        }
        portrait.Object.Active = true;
        portrait.Person.SetupByNpcId(faction.leaderNpcId);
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
