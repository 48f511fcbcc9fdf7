using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The moment in which a new star lands: the hero steps before his band, two words drop in, then the star.</summary>
public sealed class LimitBreakShow : Component, IUiComponent
{
    public const double FlightSeconds = 0.4;

    const float BandHeight = 218;

    [Layout] Image shade = null!;
    [Layout] Image rays = null!;
    [Layout] UiRect band = null!;
    [Layout] Image halo = null!;
    [Layout] Image flash = null!;
    [Layout] List<UiRect> words = [];
    [Layout] List<UiRect> frames = [];
    [Layout] List<UiRect> stars = [];

    /// <param name="hero">Steps forward and back again.</param>
    public Sequence Play(int beforeLevel, int afterLevel, UiRect hero)
    {
        Object.Active = true;
        flash.Object.Active = halo.Object.Active = false;
        halo.Color = Color.White;
        shade.Color = Color.Black.WithAlpha(0);
        band.Height = 0;
        foreach (var word in words)
        {
            word.Object.Active = false;
            word.Get<Image>()!.Color = Color.White;
        }
        for (var i = 0; i < stars.Count; i++)
        {
            frames[i].LocalScale = Vector3.Zero;
            stars[i].Object.Active = i < beforeLevel;
            stars[i].LocalScale = Vector3.One;
            stars[i].LocalAngles = Vector3.Zero;
            stars[i].AnchoredPosition = Vector2.Zero;
            frames[i].Get<Image>()!.Color = Color.White;
        }

        var show = new Sequence().Append(hero.MoveXTo(220, 0.3)).Join(band.HeightTo(BandHeight, 0.3)).Join(shade.FadeTo(0.72f, 0.2)).Join(rays.FadeTo(0.5f, 0.3))
            .Call(() => halo.Object.Active = true);
        foreach (var frame in frames) show.Append(frame.ScaleTo(1, 0.12).Ease(Ease.OutBack));
        show.Call(static () => BaseScene.PlaySe("se_limit_break"));
        foreach (var word in words) Slam(word, 0.25, from: 2.5f);
        show.Wait(0.3);
        for (var i = beforeLevel; i < afterLevel && i < stars.Count; i++)
        {
            show.Call(static () => BaseScene.PlaySe("se_limit_break_star"));
            Slam(stars[i], 0.3, from: 6);
            show.Append(Rect.Shake(0.2, 6));
        }
        show.Call(() =>
            {
                flash.Object.Active = true;
                flash.Color = Color.White.WithAlpha(0);
            })
            .Append(flash.FadeTo(1, 0.1)).Append(flash.FadeTo(0, 0.2)).Call(static () =>
            {
                BaseScene.PlaySe("se_limit_break_light");
                SoundData.Play(SoundData.SkillGearItemSe.LimitBreak);
            }).Wait(0.9)
            .Append(hero.MoveXTo(0, 0.3)).Join(band.HeightTo(0, 0.3).Ease(Ease.InBack)).Join(shade.FadeTo(0, 0.3)).Join(rays.FadeTo(0, 0.2))
            .Join(halo.FadeTo(0, 0.2));
        foreach (var word in words) show.Join(word.Get<Image>()!.FadeTo(0, 0.2));
        return show;

        void Slam(UiRect thing, double seconds, float from) => show.Call(() =>
        {
            thing.Object.Active = true;
            thing.LocalScale = new Vector3(from, from, 1);
        }).Append(thing.ScaleTo(1, seconds).Ease(Ease.OutQuart));
    }

    /// <summary>The new stars spin into a row elsewhere; frames and old stars stay behind.</summary>
    public void ShootStars(int beforeLevel, int afterLevel, IReadOnlyList<Image> row)
    {
        halo.Object.Active = false;
        foreach (var word in words) word.Object.Active = false;
        foreach (var frame in frames) frame.Get<Image>()!.FadeTo(0, FlightSeconds / 2);
        for (var i = 0; i < stars.Count && i < row.Count; i++)
        {
            var (star, from, to) = (stars[i], stars[i].Position, row[i].Rect.Position);
            if (i < beforeLevel || i >= afterLevel)
            {
                star.ScaleTo(0, FlightSeconds / 2);
                continue;
            }
            star.TweenTo(static _ => 0f, (rect, part) => rect.Position = Vector3.Lerp(from, to, part), 1, FlightSeconds).Ease(Ease.OutCubic);
            star.TurnTo(720, FlightSeconds).Ease(Ease.Linear);
            star.ScaleTo(row[i].Rect.Width / star.Width, FlightSeconds);
        }
    }
}
