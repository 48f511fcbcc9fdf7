using System;
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What can happen to a rank.</summary>
public sealed partial class ArenaResultRankBoard
{
    float _badgeY;

    void AppendWinAnimation(Sequence show)
    {
        var (had, needed, has) = (Before.starCount ?? 0, Before.requiredStarCount ?? 0, After.starCount ?? 0);
        if (had != needed)
        {
            AppendStars(show, had, Math.Min(IsSameRank ? has - had : needed - had + has, needed - had));
            AppendLabel(show, starResultLabel, starResultSprites[0], withStreak: IsSameRank);
        }
        if (IsSameRank) return;
        if (Before.rankCode != After.rankCode)
        {
            rankUpAnimation.Setup(Before.rankCode, After.rankCode);
            show.Call(() => rankUpAnimation.Object.Active = true).Append(rankUpAnimation.Play()).Call(() => rankUpAnimation.Object.Active = false);
        }
        AppendBadgePop(show);
        if (After.rankCode == User.ArenaRankCode.RankS)
        {
            show.Call(() =>
                {
                    for (var i = 0; i < rankStars.Count; i++) rankStars[i].canvasGroup.FadeTo(0, 5 * Spf);
                })
                .Wait(10 * Spf)
                .Call(() =>
                {
                    DisplayRank(After);
                    rankRanking.Color = rankRanking.Color.WithAlpha(0);
                })
                .Append(rankRanking.FadeTo(1, 5 * Spf));
            return;
        }
        var places = After.requiredStarCount ?? 0;
        show.Call(() =>
        {
            avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Nice);
            FadeInStars(0);
        }).Wait(7 * Spf * places);
        if (has < 1) return;
        // Where they land is known only while the new row stands there.
        rankStars.Setup(places, 0);
        AppendStars(show, 0, Math.Min(has, places));
        rankStars.Setup(needed, had);
        AppendLabel(show, starResultLabel, starResultSprites[0], withStreak: true);
    }

    void AppendLoseAnimation(Sequence show)
    {
        var (had, has) = (Before.starCount ?? 0, After.starCount ?? 0);
        if (IsSameRank)
        {
            show.Call(() =>
            {
                for (var i = has; i < had; i++) rankStars[i].PlayDropAnimation(18 * Spf);
                if (has < had) avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Yabai);
            });
            AppendLabel(show, starResultLabel, starResultSprites[has == had ? 1 : 2], rises: has == had);
            return;
        }
        AppendLabel(show, starResultLabel, starResultSprites[2], rises: false);
        show.Call(() =>
        {
            avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Yabai);
            DropBadge();
        }).Wait(11 * Spf).Call(() => FadeInStars(has)).Wait(7 * Spf * (After.requiredStarCount ?? 0));
    }

    /// <summary>First the points and what came to them, then in their place the position.</summary>
    void AppendRankSAnimation(Sequence show)
    {
        var (from, to) = (Before.rankOfRanking ?? 0, After.rankOfRanking ?? 0);
        var gained = (After.score ?? 0) - (Before.score ?? 0) - _postInfo.challengeBonus;
        var plate = rankScoreGained;
        ShowScore(After.score ?? 0);
        (rankScore.Color, rankRanking.Color) = (rankScore.Color.WithAlpha(1), rankRanking.Color.WithAlpha(0));
        plate.Value = gained.ToString("+#,0;-#,0;±0", CultureInfo.InvariantCulture);
        (plate.Object.Active, plate.Color, plate.Rect.Y) = (true, plate.Color.WithAlpha(0), -10);
        challengeBonusGroup.Alpha = 0;
        show.Call(static () => BaseScene.PlaySe("se_battle_cb"))
            .Append(plate.Rect.MoveYTo(0, 3 * Spf)).Append(plate.FadeTo(1, 3 * Spf)).Join(challengeBonusGroup.FadeTo(1, 3 * Spf))
            .Wait((_postInfo.challengeBonus >= 1 ? 30 : 15) * Spf)
            .Append(plate.FadeTo(0, 5 * Spf)).Join(challengeBonusGroup.FadeTo(0, 5 * Spf));
        if (gained >= 0) show.Join(plate.Rect.MoveYTo(30, 5 * Spf));
        show.Append(rankScore.FadeTo(0, 5 * Spf)).Append(rankRanking.FadeTo(1, 3 * Spf)).Wait(15 * Spf);
        if (from != to)
        {
            var counted = (float)from;
            show.Call(static () => BaseScene.PlaySe("se_battle_level_up"))
                .Append(rankRanking.TweenTo(_ => counted, (_, value) => ShowPlace((int)(counted = value)), to, 25 * Spf).OnComplete(static () => BaseScene.StopSe("se_battle_level_up")));
        }
        show.Wait(6 * Spf);
        AppendLabel(show, rankingResultLabel, rankingResultSprites[to < from ? 0 : to == from ? 1 : 2], rises: gained >= 0);
    }

    /// <summary>They come together and land one after the other.</summary>
    void AppendStars(Sequence show, int first, int count)
    {
        if (count <= 0) return;
        show.Call(static () => BaseScene.PlaySe("se_arena_star"));
        var start = show.End;
        for (var i = 0; i < Math.Min(count, flyingStars.Length); i++)
        {
            var (flying, place) = (flyingStars[i], first + i);
            var target = rankStars[place].Rect.Position;
            show.Insert(start, () => flying.Object.Active = true)
                .Insert(start, flying.Play(new Vector2(200 - 200 * count + 400 * i, 0), target, 5 * i * Spf, i == 0, () => rankStars[place].Setup(true)));
        }
    }

    void AppendLabel(Sequence show, Image label, Sprite sprite, bool withStreak = false, bool rises = true)
    {
        var start = show.End;
        show.Insert(start, () =>
            {
                label.Sprite = sprite;
                label.SetNativeSize();
                label.Enabled = true;
                label.Color = Color.White.WithAlpha(0);
                label.Rect.Y = -10;
            })
            .Insert(start + 0.01, label.Rect.MoveYTo(0, 3 * Spf)).Insert(start + 0.01, label.FadeTo(1, 3 * Spf))
            .Insert(start + 4 * Spf, () =>
            {
                if (withStreak && winningStreakBonusRoot.Object.Active) winningStreakBonusRoot.ScaleTo(1, 8 * Spf).Ease(Ease.OutBack);
            })
            .Insert(start + 22 * Spf, label.Rect.MoveYTo(rises ? 30 : 0, 5 * Spf)).Insert(start + 22 * Spf, label.FadeTo(0, 5 * Spf))
            .Insert(start + 28 * Spf, () => label.Enabled = false);
    }

    void AppendBadgePop(Sequence show) => show.Call(() =>
    {
        BaseScene.PlaySe("se_arena_level_up_s");
        arenaRank.Setup(After);
        badgeFlash.Object.Active = true;
        badgeFlash.Color = Color.White;
        badgeFlash.Rect.LocalScale = Vector3.One;
    }).Append(badgeFlash.Rect.ScaleTo(1.5f, 6 * Spf)).Join(badgeFlash.FadeTo(0, 10 * Spf));

    void DropBadge()
    {
        var badge = arenaRank.Rect;
        arenaRankGroup.FadeTo(0, 5 * Spf);
        badge.MoveYTo(_badgeY - 50, 6 * Spf).OnComplete(() =>
        {
            arenaRank.Setup(After);
            badge.Y = _badgeY;
            arenaRankGroup.FadeTo(1, 5 * Spf);
        });
    }

    void FadeInStars(int lit)
    {
        rankStars.Setup(After.requiredStarCount ?? 0, lit);
        for (var i = 0; i < rankStars.Count; i++)
        {
            rankStars[i].canvasGroup.Alpha = 0;
            rankStars[i].canvasGroup.FadeTo(1, 5 * Spf).Delay(2 * i * Spf);
        }
    }
}
