using System;
using Halvo;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>An executive looks for the next target, and votes.</summary>
public sealed class VoteStop : Stop
{
    public override string Name => "factions-vote";

    /// <summary>It opens an own spot that nobody fights for. On some days there is none.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.Vote, FactionTopScene.DisplayView.Vote);
        visitor.WaitUntil(() => Visitor.IsReady("VoteRow"), "the spots");
        visitor.Wait(1);
        visitor.Picture("list");
        visitor.Tap("VoteSortButton");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the orders");
        visitor.Wait(0.6f);
        visitor.Picture("sort");
        visitor.Tap("OkButton");
        visitor.Wait(1);
        visitor.Look("VoteRow", "ExecuteVoteButton", "spot");
        visitor.Tap("ExecuteVoteButton");
        visitor.Wait(1);
        if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
        visitor.Wait(1.5f);
        visitor.Picture("voted");
        visitor.Tap("CloseVoteButton");
        visitor.Wait(1);
        MapTopStop.Open(visitor, other: false, sign: "CloseVoteButton");
        if (Visitor.IsReady("ExecuteVoteButton")) throw new TourException("an own spot can be voted for");
        visitor.Picture("own");
    }
}
