using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One frame of the story top's page: a picture, perhaps somebody before it, a label, and what is new.</summary>
public sealed class StoryTopPanel : BaseScript
{
    const double SlideSeconds = 3 * Const.spf;

    /// <summary>What slides.</summary>
    [Layout] UiRect root = null!;
    [Layout] UIMeshPolygon picture = null!;
    [Layout] SceneObject newImage = null!;
    [Layout] HeroPortrait? portrait = null;
    [Layout] Text? title = null;
    [Layout] Text? subTitle = null;
    [Layout] HalvoRemainTimeIcon? remain = null;

    /// <summary>Where it waits.</summary>
    [Layout] float outside = 1200;

    Action? onClick;

    /// <summary>Pulses while it asks to be tapped.</summary>
    [Layout] public UiRect label { get; private set; } = null!;

    public bool isNew { get; private set; }

    public void Setup(bool isNew, Action onClick, string title = "", string subTitle = "", Term? term = null)
    {
        (this.isNew, this.onClick) = (isNew, onClick);
        newImage.Active = isNew;
        if (this.title != null) this.title.Value = title;
        if (this.subTitle != null) this.subTitle.Value = subTitle;
        if (remain != null) remain.Show(isNew ? null : term);
    }

    /// <summary>A picture that is missing leaves the frame as it is.</summary>
    public Operation ShowPicture(Operation<Asset<Sprite>> load) => load.OnCompleted((Operation<Asset<Sprite>> done) =>
    {
        if (done.Success && done.Result?.AssetObject is { } sprite && !this.IsGone()) picture.ReplaceSprite(sprite);
    });

    public Operation ShowPerson(int npcId) => portrait!.Person.SetupByNpcId(npcId);

    public Tween SlideIn()
    {
        PutAway();
        return root.MoveXTo(0, SlideSeconds);
    }

    public Tween SlideOut()
    {
        Tweens.Kill(root);
        return root.MoveXTo(outside, SlideSeconds);
    }

    public void PutAway()
    {
        Tweens.Kill(root);
        root.X = outside;
    }

    [Layout] void OnClickPanel() => onClick?.Invoke();
}
