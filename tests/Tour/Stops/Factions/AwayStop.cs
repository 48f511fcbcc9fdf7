using System;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Times end while the player is elsewhere in the house: nothing tears him away, nothing opens behind his back, and the next menu is of the new day.</summary>
public sealed class AwayStop : Stop
{
    public override string Name => "factions-away";

    /// <summary>Sees two nights with a day of battles after each. After a Sunday's there are none for an hour.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        visitor.Look("JoinButton", "JoinBattleButton", "battles");
        visitor.Leave("JoinButton");
        visitor.Tap("TalkRubyButton");
        visitor.Tap("MapButton");
        visitor.WaitUntil(static () => Visitor.IsReady("FlagCountButton"), "the map");
        var info = World.Find<FactionTopScene>()!.factionTopInfoResponse!;
        PassBy(visitor, info.phases.Find(phase => phase.id == info.phaseId)!.GetCurrentWarPeriodEndAt(DateTimeUtil.Now)!.Value);
        if (!Visitor.IsReady("FlagCountButton")) throw new TourException("the end of the battles fetches him from the map");
        visitor.Leave("MapButton");

        PassBy(visitor, DateTimeUtil.Now.Date.AddDays(1));
        visitor.Tap("MapButton");
        visitor.WaitUntil(static () => Visitor.IsReady("FlagCountButton"), "the map of the new day");
        info = World.Find<FactionTopScene>()!.factionTopInfoResponse!;
        if (!info.phases.Find(phase => phase.id == info.phaseId)!.IsOpen(DateTimeUtil.Now)) throw new TourException("the map is of yesterday");
        visitor.Leave("MapButton");
        visitor.Tap(40, 604);
        visitor.WaitUntil(static () => World.Find<FactionNotifyWindow>() != null, "the results of the day");
        visitor.WaitUntil(() =>
        {
            visitor.Tap(568, 60);
            visitor.Wait(0.7f);
            return World.Find<FactionNotifyWindow>() == null;
        }, "their end", 200);

        visitor.Tap("OrderButton");
        visitor.Await<SNSWindow>();
        visitor.WaitForScreen();
        PassBy(visitor, DateTimeUtil.Now.Date.AddDays(1));
        if (World.Find<FactionNotifyWindow>() != null) throw new TourException("the results open behind the chat");
        visitor.Host.Keys.Press(Key.Escape);
        visitor.WaitUntil(static () => World.Find<FactionNotifyWindow>() != null, "the results after the chat");
        if (Managers.Get<SceneManager>().IsActive<SNSWindow>()) throw new TourException("the chat is still there");
    }

    static void PassBy(Visitor visitor, DateTime end)
    {
        visitor.Game!.Server!.Developer.MoveClock(end.AddSeconds(3) - DateTimeUtil.Now);
        GameClock.Tell(visitor);
        visitor.Wait(4);
    }
}
