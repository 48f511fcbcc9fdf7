using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>
/// Somebody comes on one Tuesday and only on the next; then every day at seven, at half past twelve and at eleven in the evening, until the week
/// is over. He is told everything once, and no number contradicts another.
/// </summary>
public sealed class WeekStop : Stop
{
    const string Day = "phase-end term-end term-start";

    static readonly TimeSpan[] hours = [new(7, 0, 0), new(12, 30, 0), new(23, 0, 0)];

    public override string Name => "factions-week";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War);
        var tuesday = DateTimeUtil.Now.Date;
        while (tuesday.DayOfWeek != DayOfWeek.Tuesday) tuesday = tuesday.AddDays(1);
        Come(visitor, tuesday + hours[1]);
        Give(visitor);

        var told = new List<string> { Come(visitor, tuesday.AddDays(7) + hours[1]) };
        Expect(told[0], "phase-end term-end season-end phase-end term-end term-start", "the Tuesday after");
        for (var day = 8; day <= 14; day++)
            foreach (var hour in hours)
            {
                var at = tuesday.AddDays(day) + hour;
                var shown = Come(visitor, at);
                if (hour == hours[0]) Give(visitor);
                var isMonday = at.DayOfWeek == DayOfWeek.Monday;
                Expect(shown, hour != hours[0] ? "" : isMonday ? "phase-end term-end season-end term-start" : Day, $"{at:ddd HH:mm}");
            }
        visitor.Picture("end");
    }

    static void Expect(string shown, string expected, string when)
    {
        Console.WriteLine($"{when}: {shown}");
        if (shown != expected) throw new TourException($"{when}: told \"{shown}\" instead of \"{expected}\"");
    }

    /// <returns>What he is told.</returns>
    static string Come(Visitor visitor, DateTime at)
    {
        var server = visitor.Game!.Server!;
        server.Developer.SetClock(at);
        Know();
        var scenes = Managers.Get<SceneManager>();
        scenes.ChangeScene<HelpTopScene>(new HelpTopScene.Param(0, HelpTopScene.FromSceneType.Default, ""));
        visitor.Await<HelpTopScene>();
        visitor.WaitForScreen();
        Know();
        scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Default, null, ""));
        visitor.Await<FactionTopScene>();

        var told = new List<string>();
        var quiet = 0;
        for (var i = 0; quiet < 6; i++)
        {
            if (i == 600) throw new TourException($"{at}: the notices do not end");
            visitor.Wait(0.4f);
            if (World.Find<FactionNotifyWindow>() == null)
            {
                quiet = Visitor.IsReady("TalkRubyButton") ? quiet + 1 : 0;
                continue;
            }
            quiet = 0;
            if (Notice() is { } notice && (told.Count == 0 || told[^1] != notice)) told.Add(notice);
            if (i % 3 == 2) visitor.Tap(568, 60);
        }
        Agree(server, at);
        return string.Join(' ', told);

        // An answer that was still on its way may bring the old hour back.
        void Know()
        {
            GameClock.Tell(visitor);
            BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now;
        }
    }

    static string? Notice() => IsShown<FactionNotifySeasonEnd>() ? "season-end" : IsShown<FactionNotifyWeeklyRanking>() ? "week" : IsShown<FactionNotifyPhaseEnd>() ? "phase-end"
        : IsShown<FactionNotifyTermEnd>() ? "term-end" : IsShown<FactionNotifyTermStart>() ? "term-start" : null;

    static bool IsShown<T>() where T : BaseScript => World.FindAll<T>().Any(static show => show.Object.ActiveInHierarchy);

    /// <summary>Ten rubies or more for a leader; on the way back the house knows of it.</summary>
    static void Give(Visitor visitor)
    {
        visitor.Tap("TalkRubyButton");
        visitor.Tap("DevoteButton");
        visitor.WaitUntil(static () => Visitor.IsReady("TributeButton"), "the tribute");
        visitor.Hold("TributeButton", 0.8f);
        visitor.Wait(0.5f);
        visitor.WaitUntil(() =>
        {
            if (Visitor.IsReady("RewardBackground")) visitor.Tap("RewardBackground");
            visitor.Wait(1);
            return !Visitor.IsShieldUp() && !Visitor.IsReady("RewardBackground");
        }, "the thanks");
        visitor.Tap(40, 604);
        visitor.WaitUntil(static () => Visitor.IsReady("MapButton"), "the house");
        visitor.Wait(1);
        Agree(visitor.Game!.Server!, DateTimeUtil.Now);
    }

    /// <summary>What is seen, what the house knows and what the server has stored.</summary>
    static void Agree(LocalServer server, DateTime at)
    {
        var (home, me) = (World.Find<FactionTopScene>()!, MyUserData.Instance!.user);
        var info = home.factionTopInfoResponse!;
        var (merit, rubies, votes) = server.Developer.Run(() =>
        {
            var player = server.World.Player(me.id);
            return (player.Ranks.MeritPoint, player.Purse.Rubies, Election.VotesADay - new Election(server.World, FactionCalendar.Phase(server.World.Clock.Now), server.World.Clock.Now).Voted(me.id).Count);
        });
        var header = World.Find<GeneralHeader>()!.GetSetting();
        var flags = info.seasonSpots.Where(spot => spot.ownerFactionId == me.factionId).Sum(static spot => spot.flagCount);
        var place = info.factionRankings.Find(row => row.factionId == me.factionId)!;
        foreach (var (what, one, other) in new (string, long, long)[]
        {
            ("merit in the bar", header.meritPoint, merit), ("merit in the house", info.userMeritPointRanking?.meritPoint ?? 0, merit), ("rank in the bar", header.meritRank, info.userMeritPointRanking?.rank ?? 0),
            ("flags", place.totalFlagCount, flags),
            ("rubies", home.userRubyData!.shownRuby, rubies), ("the purse", me.ruby, rubies), ("votes", info.factionExecutiveVoteRemainingCount ?? 0, votes),
        })
            if (one != other) throw new TourException($"{at}, {what}: {one} is shown, {other} is true");
    }
}
