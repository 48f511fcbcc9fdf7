using System;
using System.Collections.Generic;
using Ardun.Util;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>From the house into a close war for a spot of others, by taps alone. It is won, and on the next day the map shows the spot in the own colour.</summary>
public sealed class BattleForSpotStop : Stop
{
    public override string Name => "factions-battle";

    /// <summary>On some days the first battle on the list is for an own spot, or for a home.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        var own = MyUserData.Instance!.user.factionId;
        var war = FactionTopViewBattleList.SortPhaseWarDatas(World.Find<FactionTopScene>()!.factionTopInfoResponse!.phaseWars, own)[0];
        if (war.defenseFactionId == own || war.spotData!.spotType == Spot.SpotType.Home) throw new TourException("no spot to be won today");
        var behind = server.Developer.Run(() => FallBehind(server.World, war, own));

        visitor.Tap("JoinButton");
        visitor.Tap("JoinBattleButton");
        visitor.Tap("PartyOkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ReadyButton"), "the room", 60);
        visitor.Wait(12);
        visitor.Tap("ReadyButton");
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the battle", 90);
        var thumb = new Thumb(visitor);
        for (var i = 0; i < 100; i++)
            if (thumb.Act() == null) visitor.Wait(0.2f);
        visitor.Picture("fight");
        server.Developer.Steer(MyUserData.Instance!.user.id, hp: 1, end: Halvo.Models.Data.Battle.ResultType.Win);
        visitor.LeaveBattle();

        visitor.WaitUntil(static () => Visitor.IsReady("JoinBattleButton"), "the battles again", 60);
        visitor.Wait(1);
        visitor.Picture("back");
        var brought = server.Developer.Run(() => server.World.WarMap.Brought[war.id].GetValueOrDefault(own));
        Console.WriteLine($"behind by {behind}, brought {brought}");
        visitor.Leave("TalkRubyButton");

        var night = TimeSpan.FromHours(24 - server.World.Clock.Now.Hour);
        server.Developer.StepClock(night);
        DateTimeUtil.SetStandardTime(DateTimeUtil.UtcNow + night);
        World.Find<FactionTopScene>()!.Reload();
        visitor.Await<FactionNotifyWindow>();
        visitor.WaitUntil(() =>
        {
            visitor.Tap(568, 60);
            visitor.Wait(0.7f);
            return World.Find<FactionNotifyWindow>() == null;
        }, "the news of the day", 200);
        visitor.Wait(1);
        visitor.Tap("TalkRubyButton");
        visitor.Tap("MapButton");
        visitor.WaitUntil(static () => Visitor.IsReady("FlagCountButton"), "the map");
        var icon = World.Find<FactionMapViewManager>()!.FindIcon(war.spot.spotId)!;
        World.Find<FactionMapViewManager>()!.SetScrollPosition(war.spot.spotId, 0, 0, withinViewport: true).Finish();
        visitor.Wait(1);
        visitor.Picture("map");
        if (icon.seasonSpotData.ownerFactionId != own) throw new TourException($"{war.spotData.name} still belongs to {icon.seasonSpotData.ownerFactionId}");
    }

    /// <summary>At the end of the day the own faction would lose by a hair.</summary>
    static long FallBehind(Halvo.Server.World world, PhaseWarData war, int own)
    {
        var phase = FactionCalendar.Phase(world.Clock.Now);
        var end = new Wars(world, phase.endAt).Of(phase).Find(other => other.id == war.id)!;
        var (mine, theirs) = (end.entries.Find(entry => entry.factionId == own)!, end.entries.Find(entry => entry.factionId != own)!);
        if (mine.score >= theirs.score) world.WarMap.Bring(war.id, theirs.factionId, mine.score - theirs.score + 1);
        else world.WarMap.Bring(war.id, own, theirs.score - mine.score);
        return Math.Abs(mine.score - theirs.score);
    }
}
