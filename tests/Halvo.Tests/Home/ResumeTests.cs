/*
 * Runs ResumeController.Resume after a sign-in and follows the player to my page or to a popup.
 * Refusals are planned on the server before the call, for they must be waiting when it asks; the
 * battle test plans none, and still the battle can't be resumed.
 */
using System;
using Halvo.Server;
using Halvo.Tests.Net;
using Xunit;
using Action = Halvo.Models.Data.Error.ActionType;

namespace Halvo.Tests.Home;

/// <summary>Where a login leads when the server refuses to say where the player left off.</summary>
public sealed class ResumeTests : OnlineTest
{
    const int RoomIsBeingCancelled = 17001;

    [Theory]
    [InlineData(RoomIsBeingCancelled, 3, null)]
    [InlineData(RoomIsBeingCancelled, 4, "再開に失敗したためタイトル画面に戻ります")]
    [InlineData(1101, 1, "再開に失敗したためタイトル画面に戻ります")]
    public void RoomThatIsBeingCancelledIsWaitedFor(int code, int times, string? message)
    {
        SignIn();
        SetErrors((code, Action.ApplicationDecide));
        // Three refusals with 17001 are outlasted by asking again, and a fourth ends in the
        // message; 1101 ends in it at the first.
        Server.Developer.Next("resume", Trick.Error, code, times);
        ResumeController.Resume(fromBattle: false);
        if (message == null) Wait(() => Scenes.currentMainScene == typeof(MyPageScene) && !Scenes.isChanging);
        else
        {
            Wait(() => Popups.popupCount > 0);
            Assert.Equal(message, OpenPopup().Message);
        }
        // However it ends, no shield may stay enabled.
        Wait(() => !Array.Exists(Enum.GetValues<ShieldObject.Type>(), ShieldObject.IsEnabled));
    }

    [Fact]
    public void BattleThatIsGoneIsToldBeforeThePlayerGoesHome()
    {
        SignIn();
        ResumeController.Resume(fromBattle: true);
        Wait(() => Popups.popupCount > 0);
        Assert.Equal("バトルの再開に失敗したため、マイページに戻ります。", OpenPopup().Message);
        // No scene is entered until the popup is closed.
        Assert.Null(Scenes.currentMainScene);
        Popups.CloseAll();
        Wait(() => Scenes.currentMainScene == typeof(MyPageScene));
    }
}
