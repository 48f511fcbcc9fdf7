using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The strip of presents, one a day. Only the game moves it.</summary>
public sealed class LoginBonusRewardList : Component, IUiComponent
{
    /// <summary>From one present to the next.</summary>
    const float Pitch = 128;

    [Layout] LoginBonusRewardItem template = null!;
    [Layout] UiRect content = null!;
    [Layout] float firstMargin = 24;

    readonly List<LoginBonusRewardItem> items = [];
    LoginBonusItemData? data;

    /// <summary>Where today's present lies; -1 if there is none.</summary>
    public int currentIndex { get; private set; } = -1;

    public void Setup(LoginBonusItemData data, Action onTap)
    {
        this.data = data;
        var rewards = data.displayedRewards;
        while (items.Count < rewards.Count) items.Add(SceneObject.Instantiate(template, content.Object));
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.Active = i < rewards.Count;
            if (i >= rewards.Count) continue;
            items[i].Rect.X = firstMargin + (i + 0.5f) * Pitch;
            items[i].Setup(rewards[i], onTap);
        }
        content.Width = 2 * firstMargin + rewards.Count * Pitch;
        currentIndex = rewards.FindIndex(day => day.status == LoginBonus.AcquireStatus.Acquisition);
        SetInitPosition();
    }

    /// <summary>Today's present in the middle, as far as the strip reaches.</summary>
    public void SetInitPosition() => content.X = Place(currentIndex < 0 ? 0 : Rect.Width / 2 - firstMargin - (currentIndex + 0.5f) * Pitch);

    public Sequence ShowCurrentReward()
    {
        if (currentIndex >= 0) return new Sequence().Append(items[currentIndex].ShowCurrentReward()).Wait(4 * Const.spf);
        Debug.Log("獲得ボーナスが見つかりません");
        return new Sequence();
    }

    public Sequence ShowNextReward()
    {
        var index = data?.nextReward is { } next ? data.displayedRewards.FindIndex(day => day == next || day.id == next.id) : -1;
        if (index < 0)
        {
            Debug.Log("次回獲得ボーナスが見つかりません");
            return new Sequence();
        }
        return new Sequence().Append(content.MoveXTo(Place(content.X - Pitch), 4 * Const.spf)).Append(items[index].ShowNextReward());
    }

    /// <summary>No gap at either end; few presents lie in the middle.</summary>
    float Place(float x) => Rect.Width - content.Width is var room && room > 0 ? room / 2 : Math.Clamp(x, room, 0);
}
