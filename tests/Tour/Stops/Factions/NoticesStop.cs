using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>Coming home after a phase, and after a season: every show is seen to its end, by taps alone, and the leader has the last word.</summary>
public sealed class NoticesStop : Stop
{
    public override string Name => "factions-notices";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.Recapture);
        ComeHome();
        Watch(visitor, "phase", 0.6f);
        visitor.Game!.Server!.Developer.SetClock(Moment.OffSeason);
        ComeHome();
        Watch(visitor, "season", 0.6f);

        // A new player has no place of last week.
        var info = World.Find<FactionTopScene>()!.factionTopInfoResponse!;
        info.weeklyScoreRankingOfLastWeek = new WeeklyScoreRankingData { rank = 8, score = 12400 };
        Managers.Get<SceneManager>().AddScene<FactionNotifyWindow>(null, new FactionNotifyWindowParam(info, info.phases[0]) { shouldNotifyWeeklyRanking = true });
        Watch(visitor, "week", 0.3f);
    }

    /// <summary>As if the player had been away since the season began.</summary>
    static void ComeHome()
    {
        Forget();
        World.Find<FactionTopScene>()!.Reload();
    }

    static void Watch(Visitor visitor, string name, float interval)
    {
        visitor.Await<FactionNotifyWindow>();
        var pictures = new List<Pixels>();
        for (var i = 0; World.Find<FactionNotifyWindow>() != null; i++)
        {
            if (i == 200) throw new TourException("the notices do not end");
            pictures.Add(visitor.Host.Capture());
            visitor.Wait(interval);
            if (i % 4 == 3) visitor.Tap(568, 60);
        }
        visitor.Sheet(name, 5, pictures, static picture => picture);
        visitor.Wait(2);
        visitor.Picture(name + "-after");
    }

    static void Forget()
    {
        var state = Managers.Get<SceneManager>().GetState<FactionNotifyState>();
        state.told.Clear();
        state.Save();
    }
}
