using System;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Counts and marks that change only with a new answer of the server.</summary>
public sealed partial class MyPageTopScene
{
    /// <summary>More than this is only "!".</summary>
    const int LargestCount = 99;

    public void SetupButton()
    {
        var home = myPageResponse!;
        SetupNewsButton();
        UpdateUnreadMailCount(0);
        SetupPressentButton(home.havingGiftAmount);
        SetupMissionButton(home.completedMissionCount);
        if (!TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)) isFirstTimeCheckIn = false;
        teamButtonTween.Setup(false, "");
        var isUnlocked = TutorialUtil.GetTeamUnlocked();
        teamButtonColor.tintColor = isUnlocked ? Color.White : Grey;
        tutorialMyTeamLock.Active = !isUnlocked;
        SetSeason();
        var team = MyUserData.Instance!.team;
        if (team?.teamSymbolSettingData is { } emblem) teamSymbol.Setup(emblem);
        else teamSymbol.SetupTeamEmpty();
        teamNotice.Object.Active = home.hasTeamNewNotice || team == null;
        comaNotice.Object.Active = true;
        myPageCharacter.serif.HideImmediately();
        foreach (var item in showAfterSNSPopupClosedItems) item.HideImmediately();
        UpdateMarks(home, DateTimeUtil.Now);
        UpdateDisplay();
        displayRefresh ??= StartRoutine(CoUpdateDisplay());
    }

    public void SetupNewsButton() => newsButtonTween.Setup(HasUnreadNews(myPageResponse), "");

    public void SetupPressentButton(int havingGiftAmount)
    {
        pressentButtonTween.Setup(havingGiftAmount > 0, ToBadge(havingGiftAmount));
        firstPresentBoxBalloon.Object.Active = guide.tutorialPresentBoxFlag && TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete);
    }

    public void SetupMissionButton(int completedMissionCount)
    {
        // The challenges tell it, too.
        myPageResponse!.completedMissionCount = completedMissionCount;
        missionButtonTween.Setup(completedMissionCount, myPageResponse.latestUserMissionId);
    }

    public string GetMailBatchText() => ToBadge(myPageResponse?.unreadMailCount ?? 0);

    public void SetSeason() =>
        offseasonRoot.Active = myPageResponse is { currentPhase.termNumber: Season.TermNumber.OffSeason, nextSeason.startAt: not null };

    /// <summary>Mails were read in the communication window.</summary>
    /// <returns>How many are still unread.</returns>
    public int UpdateUnreadMailCount(int readCount)
    {
        if (myPageResponse is not { } home) return 0;
        var left = home.unreadMailCount = Math.Max(0, home.unreadMailCount - readCount);
        mailButtonTween.Setup(left > 0, GetMailBatchText());
        return left;
    }

    static string ToBadge(int count) => count > LargestCount ? "!" : count.ToString(CultureInfo.InvariantCulture);
}
