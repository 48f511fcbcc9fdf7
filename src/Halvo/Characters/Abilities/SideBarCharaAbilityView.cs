using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The character on whom the player works, at the left edge of all rooms of the characters.</summary>
public sealed class SideBarCharaAbilityView : BaseScript, IUiComponent
{
    static readonly Vector2[] window = [new(-10, 20), new(420, 20), new(400, 200), new(287, 206), new(182, 636), new(-10, 640)];

    /// <summary>The whole bust, down to the edge of the band.</summary>
    static readonly Vector2[] openWindow = [new(-200, 0), new(600, 0), new(600, 450), new(-200, 450)];

    const int PresentationOrder = 21;
    const float GrowthSize = 0.82f;

    static readonly Vector2 growthNeck = new(146, 304);

    [Layout] HeroPortrait portrait = null!;
    /// <summary>Cuts off arms as well, while the hero stands before his band.</summary>
    [Layout] RectMask bandEdge = null!;
    [Layout] Canvas charaCanvas = null!;
    [Layout] Canvas groundCanvas = null!;
    [Layout] Image ground = null!;
    [Layout] UiRect labelsRoot = null!;
    [Layout] SceneObject nameRoot = null!;
    [Layout] SceneObject limitBreakRoot = null!;
    [Layout] Text heroName = null!;
    [Layout] Text job = null!;
    [Layout] Text lv = null!;
    [Layout] List<Image> limitBreakStars = [];
    [Layout] LimitBreakShow limitBreakShow = null!;

    public enum DisplayType
    {
        None = 0,
        Name = 1,
        WithLimitBreak = 2,
    }

    public CharacterMasterData? character { get; private set; }

    public UiRect cachedRectTransform => Rect;

    public Operation Setup(CharacterLargeData character, DisplayType displayType) =>
        Show(character.characterMaster!, character.level, character.limitBreakLevel, displayType);

    /// <summary>Somebody whom the player need not own.</summary>
    public Operation Setup(CharacterMasterData character, DisplayType displayType) => Show(character, 0, 0, displayType);

    public void UpdateLevel(int level) => lv.Value = level < 1 ? "-" : $"{level}";

    public void UpdateLimitBreak(int level)
    {
        for (var i = 0; i < limitBreakStars.Count; i++) limitBreakStars[i].Object.Active = i < level;
    }

    public void PlayLimitBreak(int beforeLevel, int afterLevel, Action? onComplete)
    {
        var order = charaCanvas.Order;
        charaCanvas.Order = PresentationOrder;
        portrait.Pose(growthNeck, 1, openWindow);
        bandEdge.Enabled = true;
        labelsRoot.Object.Active = false;
        portrait.SetMood(Npc.FacialExpressionType.VeryMad);
        limitBreakShow.Play(beforeLevel, afterLevel, portrait.Rect).Call(() =>
        {
            labelsRoot.Object.Active = true;
            limitBreakShow.ShootStars(beforeLevel, afterLevel, limitBreakStars);
        }).Wait(LimitBreakShow.FlightSeconds).Call(static () => BaseScene.PlaySe("se_limit_break_star_off")).OnEnd(() =>
        {
            // Whoever waits for it is told also when the screen has gone meanwhile.
            if (!this.IsGone())
            {
                charaCanvas.Order = order;
                bandEdge.Enabled = false;
                portrait.Rect.X = 0;
                portrait.Pose(growthNeck, GrowthSize, window);
                portrait.SetMood(Npc.FacialExpressionType.Normal);
                limitBreakShow.Object.Active = false;
                labelsRoot.Object.Active = true;
                UpdateLimitBreak(afterLevel);
            }
            onComplete?.Invoke();
        });
    }

    /// <summary>Makes room for what the screen shows around the bar.</summary>
    public void SetSideCharaDepth<T>() where T : SceneRoot
    {
        if (typeof(T) == typeof(CharaStatusScene)) Take(3, new Vector2(146, 330), 0.92f, 438);
        else if (typeof(T) == typeof(CharaGrowthTreeScene)) Take(7, growthNeck, GrowthSize, 384);
    }

    Operation Show(CharacterMasterData character, int level, int limitBreak, DisplayType displayType)
    {
        this.character = character;
        ground.Color = character.GetColour();
        nameRoot.Active = displayType != DisplayType.None;
        limitBreakRoot.Active = displayType == DisplayType.WithLimitBreak;
        heroName.Value = character.npc?.name ?? "";
        job.Value = JobData.GetName(character.jobId);
        job.Rect.X = heroName.Rect.X + heroName.PreferredWidth + 14;
        UpdateLevel(level);
        UpdateLimitBreak(limitBreak);
        return portrait.Show(character);
    }

    void Take(int order, Vector2 neck, float size, float labels)
    {
        (groundCanvas.Order, charaCanvas.Order) = (order, order + 1);
        portrait.Pose(neck, size, window);
        labelsRoot.Y = -labels;
    }
}
