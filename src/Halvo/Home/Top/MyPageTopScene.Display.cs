using System;
using System.Collections;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What changes with the clock: looked at twice a second.</summary>
public sealed partial class MyPageTopScene
{
    readonly WaitSeconds waitForHalfSecond = new(0.5f);

    WarCalendar? calendar;
    Routine? displayRefresh;

    public void UpdateDisplay()
    {
        if (myPageResponse is not { } home)
        {
            ShowWar(isOn: false, isAhead: false);
            return;
        }
        var now = DateTimeUtil.Now;
        (calendar ??= new WarCalendar(TurnPage)).Follow(home.currentPhase, now, ct);
        home.UpdatePhase(now);
        UpdateWar(home, now);
    }

    public bool FollowClock(DateTime now)
    {
        if (myPageResponse is { } home) UpdateMarks(home, now);
        return true;
    }

    void TurnPage(MapInfoResponse news)
    {
        if (myPageResponse is not { } home) return;
        (home.phases, home.currentPhase, home.nextSeason) = (news.phases, news.currentPhase, news.nextSeason);
        // Presents and missions have expired with the day.
        home.unreadMailCount = news.unreadMailCount;
        UpdateUnreadMailCount(0);
        SetupPressentButton(news.havingGiftAmount);
        SetupMissionButton(news.completedMissionCount);
        SetSeason();
        UpdateDisplay();
    }

    /// <summary>News of the town and the stories.</summary>
    void UpdateMarks(MypageResponse home, DateTime now)
    {
        SetNotice(mapNotice, home.HasFactionNotice(now)
            || MasterData.GetCampaignEventGachaId(now) > 0
            || MasterData.HasShopNotice(now)
            || MasterData.HasCollectionNotice(now)
            || home.canSendCollectionPart
            || home.hasTransferNewNotice);
        var hasEventStory = EventStoryEpisodeMasterData.HasEventStory(now);
        foreach (var mark in storyEventNotices) mark.Active = hasEventStory;
    }

    void UpdateWar(MypageResponse home, DateTime now)
    {
        var isWarKnown = home.currentPhase != null && TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank);
        var isOn = isWarKnown && home.currentPhase!.IsOpenPeriod(now);
        var next = isWarKnown && !isOn && home.currentPhase!.termNumber != Season.TermNumber.OffSeason
            ? home.currentPhase.GetNextPeriodStartAt(home.phases, now)
            : null;
        ShowWar(isOn, next != null);
        if (isOn) TeachWar(now);
        if (next == null) return;
        // A minute that has begun counts: an hour less a second is an hour.
        var (hours, minutes) = Math.DivRem((int)Math.Ceiling((next.Value - now).TotalMinutes), 60);
        Show(gvgStartAtHour, hours);
        Show(gvgStartAtMin, minutes);
        gvgStartColon.Enabled = !gvgStartColon.Enabled;
    }

    /// <summary>A mark that is there already goes on hopping undisturbed.</summary>
    static void SetNotice(MyPageNotice notice, bool isActive)
    {
        if (notice.Object.Active == isActive && notice.isPlaying) return;
        notice.Object.Active = isActive;
        notice.Play(isActive);
    }

    IEnumerator CoUpdateDisplay()
    {
        while (true)
        {
            yield return waitForHalfSecond;
            UpdateDisplay();
        }
    }

    static void Show(HalvoDigitController digits, int number)
    {
        if (digits.number != number || digits.digitObjects.Count == 0) digits.number = number;
    }

    void ShowWar(bool isOn, bool isAhead)
    {
        foreach (var frame in inBattleFrameRoot) frame.Active = isOn;
        gvgStartAtRoot.Active = isAhead;
    }
}
