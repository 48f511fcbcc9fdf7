using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a season has come to: rank, victories and what the player gets for them.</summary>
public sealed class ArenaNotifySeasonEndReward : BaseScript, IUiComponent
{
    const double Pitch = 0.1, Growing = 0.2;

    readonly List<ItemThumbnailWithAmount> _thumbnails = [];

    [Layout] ShowHideTween status = null!;
    [Layout] ShowHideTween rewards = null!;
    [Layout] ArenaRank arenaRank = null!;
    [Layout] SceneObject userSymbol = null!;
    [Layout] Text userName = null!;
    [Layout] Text winCount = null!;

    /// <summary>Only the highest rank has places.</summary>
    [Layout] Text place = null!;

    [Layout] SceneObject thumbnailRoot = null!;

    Symbol? _symbol;

    public void Setup(ArenaSeasonData season, UserArenaRankData rank)
    {
        var me = MyUserData.Instance!.user;
        arenaRank.Setup(rank);
        (_symbol ??= Symbol.Create(userSymbol)).Setup(me.userSymbolSettingData);
        userName.Value = me.name;
        winCount.Value = string.Format(CultureInfo.InvariantCulture, "{0}勝", rank.winCount ?? 0);
        place.Value = rank.rankCode == User.ArenaRankCode.RankS ? string.Format(CultureInfo.InvariantCulture, "{0:#,0}位", rank.rankOfRanking ?? 0) : "";
        foreach (var old in _thumbnails) old.Object.Destroy();
        _thumbnails.Clear();
        if (ArenaRewardDetailData.OfSeason(season.id, rank).Find(static band => band.isCurrent) is not { } mine) return;
        foreach (var product in mine.products)
            _thumbnails.Add(ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, thumbnailRoot).SetData(product).SetOnClickDefault());
    }

    public Sequence Show()
    {
        Object.Active = true;
        status.HideImmediately();
        rewards.HideImmediately();
        var show = new Sequence().Append(status.Show()).Append(rewards.Show());
        foreach (var thumbnail in _thumbnails)
        {
            thumbnail.Object.Rect.LocalScale = Vector3.Zero;
            show.Call(() => thumbnail.Object.Rect.ScaleTo(1, Growing).Ease(Ease.OutBack)).Wait(Pitch);
        }
        return show;
    }

    public Sequence Hide() => new Sequence().Append(status.Hide()).Join(rewards.Hide()).OnComplete(() => Object.Active = false);
}
