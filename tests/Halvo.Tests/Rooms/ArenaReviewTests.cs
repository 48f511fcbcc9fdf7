using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Rooms;

public sealed class ArenaReviewTests : WidgetTest
{
    static readonly DateTime start = new(2026, 1, 31, 12, 0, 0);

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    /// <summary>First when the player has come a little way; then after ten victories and more than a month, three times; then never again.</summary>
    [Fact]
    public void PlayersAreAskedSeldom()
    {
        Assert.False(IsAsked(4, start));
        for (var i = 0; i < 10; i++) ArenaReview.CountWin();
        Assert.True(IsAsked(3, start));
        // What was won before the first question does not count.
        Assert.False(IsAsked(3, start.AddYears(1)));
        var last = start;
        for (var question = 1; question <= 3; question++)
        {
            for (var i = 0; i < 9; i++) ArenaReview.CountWin();
            Assert.False(IsAsked(3, last.AddYears(1)));
            ArenaReview.CountWin();
            Assert.False(IsAsked(3, last.AddMonths(1)));
            last = last.AddMonths(1).AddSeconds(1);
            Assert.True(IsAsked(3, last));
        }
        for (var i = 0; i < 10; i++) ArenaReview.CountWin();
        Assert.False(IsAsked(3, last.AddYears(1)));
    }

    /// <summary>There is no store to go to: a window says so, and one tap closes it.</summary>
    [Fact]
    public void WhoeverPraisesIsNotSentAnywhere()
    {
        PhoneServices.Register();
        ArenaReview.AskIfDue(new UserArenaRankData { rankCode = User.ArenaRankCode.RankE, rankNo = 3 }, start);
        for (var question = 0; question < 2; question++)
        {
            Frames(30);
            Tap(Popups.Popups[^1].okButton);
        }
        Frames(40);
        Assert.Equal(0, Popups.popupCount);
        var window = World.Find<PhoneWindow>()!;
        Tap(Assert.Single(window.Object.GetAllBelow<GenericButton>(), static button => button.Object.ActiveInHierarchy));
        Frames(30);
        Assert.Null(World.Find<PhoneWindow>());
        Assert.False(IsAsked(3, start.AddYears(1)));
    }

    /// <summary>The player says no, and nothing more.</summary>
    bool IsAsked(int rankNo, DateTime now)
    {
        ArenaReview.AskIfDue(new UserArenaRankData { rankCode = User.ArenaRankCode.RankE, rankNo = rankNo }, now);
        Frames(30);
        if (Popups.popupCount == 0) return false;
        while (Popups.popupCount > 0)
        {
            Tap(Popups.Popups[^1].cancelButton);
            Frames(40);
        }
        return true;
    }
}
