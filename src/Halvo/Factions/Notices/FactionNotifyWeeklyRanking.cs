using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Last week's place: the number runs down to it, then the prizes come in.</summary>
public sealed class FactionNotifyWeeklyRanking : BaseScript
{
    const int FirstRank = 30000;

    readonly List<ItemThumbnailWithAmount> _items = [];

    [Layout] UiRect title = null!;
    [Layout] UiRect number = null!;
    [Layout] Text rankText = null!;
    [Layout] Image whiteout = null!;
    [Layout] UiRect list = null!;
    [Layout] SceneObject rewardItemRoot = null!;
    [Layout] NotifyTouchScreen touchScreen = null!;

    public IEnumerator Play(int rank)
    {
        SetRewards(FindRewards(rank, DateTimeUtil.Now));
        title.LocalScale = number.LocalScale = default;
        list.X = 1608;
        var shown = FirstRank;
        Write(shown);
        var show = new Sequence()
            .Append(title.ScaleTo(1, 8 * Const.spf).Ease(Ease.OutBack)).Wait(10 * Const.spf)
            .Append(number.ScaleTo(1, 4 * Const.spf).Ease(Ease.OutBack))
            .Call(static () => BaseScene.PlaySe("se_drumroll"))
            .Append(Tweens.To(() => shown, value => Write(shown = value), rank, 30 * Const.spf).Ease(Ease.OutQuad))
            .Call(static () =>
            {
                SoundManager.Current?.StopSe("se_drumroll");
                BaseScene.PlaySe("se_drum_attack");
            })
            .Append(whiteout.FadeTo(1, 3 * Const.spf)).Join(number.ScaleTo(1.25f, 3 * Const.spf))
            .Append(whiteout.FadeTo(0, 4 * Const.spf)).Join(number.ScaleTo(1, 4 * Const.spf)).Wait(4 * Const.spf)
            .Append(list.MoveXTo(-10, 4 * Const.spf)).Append(list.MoveXTo(0, Const.spf));
        foreach (var (i, item) in _items.Index())
        {
            item.Object.Placement.LocalScale = new(0.5f);
            show.Insert(show.End - Const.spf + i * 2 * Const.spf, item.Object.Rect.ScaleTo(1, 5 * Const.spf).Ease(Ease.OutBack));
        }
        yield return show;
        yield return touchScreen.Wait();

        void Write(int value) => rankText.Value = string.Create(CultureInfo.InvariantCulture, $"{value:#,0}<size=70>位</size>");
    }

    /// <summary>Those of the first band that reaches down to the place; none while the table changes.</summary>
    public static List<ProductDataWithAmount> FindRewards(int rank, DateTime now)
    {
        var sections = MasterData.weeklyscorerankingrewardsections;
        var section = sections.All(row => row.IsOpen(now)) ? sections.FirstOrDefault(row => row.lowestRank >= rank) : null;
        return section == null ? [] : MasterData.weeklyscorerankingrewardsectionproducts.Where(row => row.sectionId == section.id).Select(static row => row.GetProductDataWithAmount()).ToList();
    }

    void SetRewards(List<ProductDataWithAmount> rewards)
    {
        while (_items.Count < rewards.Count) _items.Add(ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, rewardItemRoot));
        foreach (var (i, item) in _items.Index())
        {
            item.Object.Active = i < rewards.Count;
            if (i < rewards.Count) item.SetData(rewards[i]).SetOnClickDefault();
        }
    }
}
