using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A patch on the jacket, with the petal below it and the thread that leads to it.</summary>
public sealed class GrowthTreeNode : BaseScript, IUiComponent
{
    const float PathPicture = 200;
    const double FrameTime = Const.spf;

    static readonly float[] petalSizes = [0.86f, 1.22f, 1.22f, 1.16f];

    [Layout] Image icon = null!;
    [Layout] Image flash = null!;
    [Layout] SceneObject label = null!;
    [Layout] Text labelText = null!;
    [Layout] SceneObject locked = null!;
    [Layout] GrowthTreeParticleEffect limitBreakEffectTemplate = null!;
    [Layout] List<Image> stars = [];
    [Layout] Sprite filledStar = null!;
    [Layout] Sprite emptyStar = null!;
    [Layout] Sprite connect = null!;
    [Layout] Sprite next = null!;
    [Layout] Sprite released = null!;
    [Layout] Sprite glow = null!;

    GrowthTreeParticleEffect? limitBreakEffect;
    Image petal = null!;
    Image path = null!;
    bool isLit;

    public enum PathStatus
    {
        Connect = 0,
        Next = 1,
        Released = 2,
    }

    public GrowthTreeNodeParam param { get; private set; } = null!;

    public PathStatus Status => param.isUnlocked ? PathStatus.Released : param.parent is not { isUnlocked: false } ? PathStatus.Next : PathStatus.Connect;

    /// <param name="param">The step.</param>
    /// <param name="slot">Its place on the map.</param>
    /// <param name="end">Where the thread comes from.</param>
    /// <param name="petal">Below all patches.</param>
    /// <param name="path">Below all patches, too.</param>
    public void Setup(GrowthTreeNodeParam param, GrowthTreeLayout.Slot slot, Vector2 end, Image petal, Image path)
    {
        (this.param, this.petal, this.path) = (param, petal, path);
        var place = slot.Position;
        Rect.AnchoredPosition = petal.Rect.AnchoredPosition = path.Rect.AnchoredPosition = place;
        var size = petalSizes[System.Math.Min(slot.Ring, petalSizes.Length - 1)];
        petal.Rect.LocalScale = new Vector3(size, size, 1);
        petal.Placement.LocalAngles = new Vector3(0, 0, slot.Angle);
        var way = end - place;
        path.Placement.LocalAngles = new Vector3(0, 0, System.MathF.Atan2(way.Y, way.X) * 180 / System.MathF.PI - 90);
        path.Rect.LocalScale = new Vector3(1, way.Length() / PathPicture, 1);
        labelText.Value = param.data.GetLabel();
        Rect.LocalScale = Vector3.One;
    }

    /// <param name="limitBreakLevel">Of the character.</param>
    public void UpdateDisplay(int limitBreakLevel)
    {
        isLit = false;
        var data = param.data;
        icon.Sprite = param.isUnlocked ? data.GetSpriteUnlock(true, true) : data.GetSpriteBlank(false, false);
        var kind = data.growthType.ToString().ToLowerInvariant();
        var canFollow = Status == PathStatus.Next && data.requiredLimitBreakLevel <= limitBreakLevel;
        petal.Sprite = Assets.Load<Sprite>($"CharaGrowthTree/petal_{(param.isUnlocked ? kind : canFollow ? kind + "_next" : "chalk")}");
        ShowPath();
        labelText.Color = param.isUnlocked ? Const.HalvoKeywordOrange : Const.HalvoWhite;
        locked.Active = !param.isUnlocked && data.requiredLimitBreakLevel > limitBreakLevel;
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Object.Active = !param.isUnlocked && i < data.requiredLimitBreakLevel;
            stars[i].Sprite = i < limitBreakLevel ? filledStar : emptyStar;
        }
    }

    /// <summary>Sparks, and the lock is gone.</summary>
    public void ReleaseLock(int limitBreakLevel)
    {
        var wasLocked = locked.Active;
        UpdateDisplay(limitBreakLevel);
        if (!wasLocked || locked.Active) return;
        locked.Active = true;
        limitBreakEffect ??= SceneObject.Instantiate(limitBreakEffectTemplate, locked);
        limitBreakEffect.onCompleted = _ => UpdateDisplay(limitBreakLevel);
        limitBreakEffect.Play();
    }

    /// <summary>The way to the chosen step shines, if it can be had.</summary>
    public void Select(bool isUnlockable)
    {
        isLit = isUnlockable;
        if (isUnlockable) icon.Sprite = param.data.GetSpriteLock(false, true);
        path.Sprite = glow;
    }

    public void ShowLabel(bool isShown) => label.Active = isShown;

    /// <summary>Dims the patches that wait.</summary>
    public void SetBlankColor(Color color)
    {
        var shown = param.isUnlocked || isLit ? Color.White : color;
        if (icon.RendererColor != shown) icon.RendererColor = shown;
    }

    /// <summary>The light catches the thread.</summary>
    public void Shine()
    {
        flash.Object.Active = true;
        flash.Color = Color.White.WithAlpha(0);
        new Sequence().Append(flash.FadeTo(0.6f, 0.15)).Append(flash.FadeTo(0, 0.45)).OnComplete(() => flash.Object.Active = false);
    }

    /// <summary>It is sewn on.</summary>
    public Sequence Learn(int limitBreakLevel) => new Sequence()
        .Call(() =>
        {
            BaseScene.PlaySe(param.data.growthType == GrowthTree.GrowthType.Skill ? "se_release_skill" : "se_release_ablity");
            flash.Object.Active = true;
            flash.Color = Color.White.WithAlpha(0);
        })
        .Append(flash.FadeTo(1, 3 * FrameTime)).Call(() => UpdateDisplay(limitBreakLevel))
        .Append(Rect.ScaleTo(1.35f, 3 * FrameTime)).Join(flash.FadeTo(0, 6 * FrameTime)).Append(Rect.ScaleTo(1, 6 * FrameTime).Ease(Ease.OutBack))
        .OnComplete(() => flash.Object.Active = false);

    void ShowPath() => path.Sprite = Status switch
    {
        PathStatus.Released => released,
        PathStatus.Next => next,
        _ => connect,
    };
}
