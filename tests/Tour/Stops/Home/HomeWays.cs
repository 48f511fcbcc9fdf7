using System;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.Models.World;
using Tour.Stops.App;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

public static class HomeWays
{
    /// <summary>A new player, at some moment of the season, up to the moment in which the home takes taps.</summary>
    public static void GoHome(this Visitor visitor, Moment moment = Moment.Pause)
    {
        visitor.Game!.Server!.Developer.SetClock(moment);
        visitor.SignUp();
        visitor.EnterHome();
    }

    /// <summary>The same in the middle of the first festival, whatever the calendar says today.</summary>
    public static void GoToFestival(this Visitor visitor)
    {
        var now = visitor.Game!.Server!.Developer.Run(() => visitor.Game.Server.World.Clock.Now);
        var day = now.Date.AddDays(1);
        while (day.DayOfWeek != DayOfWeek.Monday || ContentWeek.WeekOfRound(day) != 1) day = day.AddDays(1);
        visitor.Game.Server.Developer.SetClock(day.AddDays(1).AddHours(12));
        visitor.Restart();
        visitor.GoHome();
    }

    /// <summary>To a later day at noon: before five in the morning it is still the day before.</summary>
    public static void SleepTillNoon(this Visitor visitor, int days)
    {
        var now = DateTimeUtil.Now;
        visitor.Game!.Server!.Developer.MoveClock(now.Date.AddDays(days).AddHours(12) - now);
    }

    /// <summary>Past the presents and the news of the day.</summary>
    public static void EnterHome(this Visitor visitor)
    {
        visitor.TakePresents();
        visitor.ReadNews();
    }

    /// <summary>At the first visit the news cover the home, and then the new challenges.</summary>
    public static void ReadNews(this Visitor visitor)
    {
        visitor.Await<SNSNewsWindow>();
        visitor.Tap("CloseNewsButton");
        visitor.WaitUntil(() => World.Find<SNSNewsWindow>() == null, "the news close");
        visitor.Wait(0.5f);
        visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "the home");
        if (World.Find<OrdealPopupScene>() == null) return;
        visitor.Tap("OrdealCloseButton");
        visitor.WaitUntil(() => World.Find<OrdealPopupScene>() == null, "the challenges close");
    }

    /// <summary>Taps whenever a bonus waits for it, until the home is there.</summary>
    public static void TakePresents(this Visitor visitor)
    {
        visitor.Await<LoginBonusScene>();
        visitor.WaitUntil(() =>
        {
            if (World.Find<MyPageTopScene>() != null) return true;
            if (World.FindAll<LoginBonusView>().Any(view => view.animationState is LoginBonusView.AnimationState.DidCurrentReward or LoginBonusView.AnimationState.DidNextReward))
                visitor.Tap(568, 320);
            return false;
        }, "the home after the presents", 60);
    }
}
