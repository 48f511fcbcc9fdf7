using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The moment in which a new star lands: the hero steps before his band, two words drop in, then the star.</summary>
public sealed partial class SideBarCharaAbilityView
{
    const int PresentationOrder = 21;
    const float BandHeight = 218;

    const double FlightSeconds = 0.4;

    /// <summary>The whole bust, down to the edge of the band.</summary>
    static readonly Vector2[] openWindow = [new(-200, 0), new(600, 0), new(600, 450), new(-200, 450)];

    [Layout] SceneObject limitBreakEffectRoot = null!;
    [Layout] Image limitBreakBlackShield = null!;
    [Layout] Image limitBreakRays = null!;
    [Layout] UiRect limitBreakBackground = null!;
    [Layout] Image halo = null!;
    [Layout] Image flashImage = null!;
    [Layout] List<UiRect> limitBreakWords = [];
    [Layout] List<UiRect> limitBreakEffectStarsRoots = [];
    [Layout] List<UiRect> limitBreakEffectStars = [];

    public void PlayLimitBreak(int beforeLevel, int afterLevel, Action? onComplete)
    {
        var order = charaCanvas.Order;
        charaCanvas.Order = PresentationOrder;
        portrait.Pose(growthNeck, 1, openWindow);
        portrait.SetMood(Npc.FacialExpressionType.VeryMad);
        limitBreakEffectRoot.Active = true;
        labelsRoot.Object.Active = flashImage.Object.Active = halo.Object.Active = false;
        limitBreakBlackShield.Color = Color.Black.WithAlpha(0);
        limitBreakBackground.Height = 0;
        foreach (var word in limitBreakWords) word.Object.Active = false;
        for (var i = 0; i < limitBreakEffectStars.Count; i++)
        {
            limitBreakEffectStarsRoots[i].LocalScale = Vector3.Zero;
            limitBreakEffectStars[i].Object.Active = i < beforeLevel;
            limitBreakEffectStars[i].LocalScale = Vector3.One;
            limitBreakEffectStars[i].LocalAngles = Vector3.Zero;
            limitBreakEffectStars[i].AnchoredPosition = Vector2.Zero;
            limitBreakEffectStarsRoots[i].Get<Image>()!.Color = Color.White;
        }

        var show = new Sequence().Append(portrait.Rect.MoveXTo(220, 0.3)).Join(limitBreakBackground.HeightTo(BandHeight, 0.3)).Join(limitBreakBlackShield.FadeTo(0.72f, 0.2)).Join(limitBreakRays.FadeTo(0.5f, 0.3))
            .Call(() => halo.Object.Active = true);
        foreach (var frame in limitBreakEffectStarsRoots) show.Append(frame.ScaleTo(1, 0.12).Ease(Ease.OutBack));
        show.Call(static () => SoundData.Play(SoundData.SkillGearItemSe.LimitBreak));
        foreach (var word in limitBreakWords) Slam(word, 0.25);
        show.Wait(0.3);
        for (var i = beforeLevel; i < afterLevel && i < limitBreakEffectStars.Count; i++)
        {
            show.Call(static () => BaseScene.PlaySe("se_limit_break_star"));
            Slam(limitBreakEffectStars[i], 0.3);
            show.Append(limitBreakEffectRoot.Rect.Shake(0.2, 6));
        }
        show.Call(() =>
            {
                flashImage.Object.Active = true;
                flashImage.Color = Color.White.WithAlpha(0);
            })
            .Append(flashImage.FadeTo(1, 0.1)).Append(flashImage.FadeTo(0, 0.2)).Wait(0.9)
            .Append(portrait.Rect.MoveXTo(0, 0.3)).Join(limitBreakBackground.HeightTo(0, 0.3).Ease(Ease.InBack)).Join(limitBreakBlackShield.FadeTo(0, 0.3)).Join(limitBreakRays.FadeTo(0, 0.2));
        show.Call(() =>
        {
            labelsRoot.Object.Active = true;
            halo.Object.Active = false;
            foreach (var word in limitBreakWords) word.Object.Active = false;
            ShootStars(beforeLevel, afterLevel);
        }).Wait(FlightSeconds).Call(() => UpdateLimitBreak(afterLevel)).OnEnd(() =>
            {
                if (this.IsGone()) return;
                charaCanvas.Order = order;
                portrait.Rect.X = 0;
                portrait.Pose(growthNeck, GrowthSize, window);
                portrait.SetMood(Npc.FacialExpressionType.Normal);
                limitBreakEffectRoot.Active = false;
                labelsRoot.Object.Active = true;
                UpdateLimitBreak(afterLevel);
                onComplete?.Invoke();
            });

        void Slam(UiRect thing, double seconds) => show.Call(() =>
        {
            thing.Object.Active = true;
            thing.LocalScale = new Vector3(6, 6, 1);
        }).Append(thing.ScaleTo(1, seconds).Ease(Ease.OutQuart));
    }

    /// <summary>The new stars spin into the row of the bar; frames and old stars stay behind.</summary>
    void ShootStars(int beforeLevel, int afterLevel)
    {
        foreach (var frame in limitBreakEffectStarsRoots) frame.Get<Image>()!.FadeTo(0, FlightSeconds / 2);
        for (var i = 0; i < limitBreakEffectStars.Count && i < limitBreakStars.Count; i++)
        {
            var (star, from, to) = (limitBreakEffectStars[i], limitBreakEffectStars[i].Position, limitBreakStars[i].Rect.Position);
            if (i < beforeLevel || i >= afterLevel)
            {
                star.ScaleTo(0, FlightSeconds / 2);
                continue;
            }
            star.TweenTo(static _ => 0f, (rect, part) => rect.Position = Vector3.Lerp(from, to, part), 1, FlightSeconds).Ease(Ease.OutCubic);
            star.TurnTo(720, FlightSeconds).Ease(Ease.Linear);
            star.ScaleTo(limitBreakStars[i].Rect.Width / star.Width, FlightSeconds);
        }
    }
}
