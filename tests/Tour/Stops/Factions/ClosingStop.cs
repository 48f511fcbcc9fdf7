using System;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Somebody hesitates until the vote closes, and looks at the map until the next day has changed it.</summary>
public sealed class ClosingStop : Stop
{
    public override string Name => "factions-closing";

    static string Phase => World.FindAll<Text>().First(static text => text.Object.Name == "seasonText" && text.Object.ActiveInHierarchy).Value;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.Vote, FactionTopScene.DisplayView.Vote);
        GameClock.Start(visitor);
        var today = DateTimeUtil.Now.Date;
        Come(visitor, today.AddHours(22.99));
        visitor.WaitUntil(() => Visitor.IsReady("VoteRow"), "the spots");
        visitor.Wait(1);
        visitor.Look("VoteRow", "ExecuteVoteButton", "open");
        var button = Visitor.Find("ExecuteVoteButton")!.Get<ButtonBase>()!;
        if (!button.isInteractable) throw new TourException("nobody can vote");
        Come(visitor, today.AddHours(23));
        visitor.WaitUntil(() => !button.isInteractable, "the end of the vote");
        visitor.Picture("closed");

        visitor.Change<MyPageMapScene>();
        visitor.Change<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Map, null, ""));
        visitor.WaitUntil(static () => World.Find<FactionMapTopScene>() != null && Visitor.IsSeen("seasonText"), "the map", 40);
        visitor.Wait(2);
        var phase = Phase;
        Come(visitor, today.AddDays(1).AddSeconds(2));
        visitor.WaitUntil(() => Phase != phase, "the next day on the map");
        visitor.Wait(2);
        visitor.Picture("map");
    }

    static void Come(Visitor visitor, DateTime time)
    {
        visitor.Game!.Server!.Developer.MoveClock(time - DateTimeUtil.Now);
        GameClock.Tell(visitor);
    }
}
