/*
 * Lays out the days of a bonus as a horizontal strip and plays the stamp and the next-day
 * animation on it. Setup fills the strip, finds today's index and moves there; the two Show
 * methods then look up the item for their day, which must be instantiated by then. If it is not,
 * they return an empty sequence, so the caller can still chain its next state.
 */
using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The strip of presents, one a day. Only the game moves it.</summary>
public sealed class LoginBonusRewardList : ResizableScrollList<LoginBonusRewardItemData>, IUiComponent
{
    /// <summary>From one present to the next.</summary>
    const float Pitch = 128;

    /// <summary>
    /// Pitch is the item size of 110 plus this gap.
    /// </summary>
    const float Gap = 18;
    const float Margin = 33;

    [Layout] SceneObject itemTemplate = null!;

    LoginBonusItemData? data;

    /// <summary>Where today's present lies; -1 if there is none.</summary>
    public int currentIndex { get; private set; } = -1;

    /// <summary>Few presents lie in the middle.</summary>
    public void Setup(LoginBonusItemData data, Action onTap)
    {
        this.data = data;
        var rewards = data.displayedRewards;
        ClearData();
        // At a width of 800, 5 presents take 622 and get margins of 89; 10 would give -231, so
        // Margin applies.
        firstMargin = lastMargin = Math.Max(Margin, (Rect.Width - rewards.Count * Pitch + Gap) / 2);
        Append(rewards.Select(day => new LoginBonusRewardItemData(itemTemplate, data.loginBonusData, day, onTap)));
        currentIndex = rewards.FindIndex(day => day.status == LoginBonus.AcquireStatus.Acquisition);
        SetInitPosition();
    }

    /// <summary>Today's present in the middle, as far as the strip reaches.</summary>
    public void SetInitPosition()
    {
        if (itemsData.Count == 0) return;
        SetContentPosition(Math.Max(0, currentIndex), 0.5f, currentIndex < 0 ? 0 : Rect.Width / 2, withinViewport: true);
        UpdateScrollListItems();
    }

    public Sequence ShowCurrentReward()
    {
        if (Find(currentIndex) is { } today) return new Sequence().Append(today.ShowCurrentReward()).Wait(4 * Const.spf);
        Debug.Log("獲得ボーナスが見つかりません");
        return new Sequence();
    }

    public Sequence ShowNextReward()
    {
        var index = data?.nextReward is { } next ? data.displayedRewards.FindIndex(day => day == next || day.id == next.id) : -1;
        if (Find(index) is not { } tomorrow)
        {
            Debug.Log("次回獲得ボーナスが見つかりません");
            return new Sequence();
        }
        var content = scrollRect.Content!;
        // One pitch to the left, but not past the end: with width 800 and content 1330, -500 goes
        // to -530 instead of -628. Content narrower than the strip stays at 0.
        var place = Math.Clamp(content.X - Pitch, Math.Min(0, Rect.Width - content.Width), 0);
        return new Sequence().Append(content.MoveXTo(place, 4 * Const.spf)).Append(tomorrow.ShowNextReward());
    }

    LoginBonusRewardItem? Find(int index) => instantiatedItems.FirstOrDefault(item => item.dataIndex == index) as LoginBonusRewardItem;
}
