using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Rubies are given while the line breaks and the server refuses: what is shown is what the server has, always in the end.</summary>
public sealed class RubiesStop : Stop
{
    const int Refusal = 1101;

    public override string Name => "factions-rubies";

    /// <summary>On some days every own spot is fought for, and none takes rubies.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!;
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.Conceded);
        visitor.WaitUntil(() => Visitor.IsReady("TributeButton"), "the tribute");
        visitor.Wait(1);
        var before = Stored(server);
        foreach (var trick in new[] { Trick.DropAfter, Trick.DropBefore, Trick.Error })
        {
            server.Developer.Next("devote", trick, trick == Trick.Error ? Refusal : 0);
            visitor.Hold("TributeButton", 1.5f);
            Settle(visitor, server, $"tribute, {trick}");
        }
        // Given in a hurry before the player leaves, and the last answer fails.
        visitor.Hold("TributeButton", 1);
        server.Developer.Next("devote", Trick.Error, Refusal);
        visitor.Tap(40, 604);
        Settle(visitor, server, "leaving");
        visitor.WaitUntil(() => Visitor.IsReady("MapButton"), "the house");
        if (Stored(server) >= before) throw new TourException("nothing was given at all");

        visitor.Tap("MapButton");
        visitor.WaitUntil(() => Visitor.IsReady("FlagCountButton"), "the map");
        visitor.Wait(1);
        MapTopStop.Open(visitor, other: false);
        before = Stored(server);
        foreach (var trick in new[] { Trick.DropAfter, Trick.Error })
        {
            server.Developer.Next("spot/enhance", trick, trick == Trick.Error ? Refusal : 0);
            visitor.Hold("GiveButton", 0.8f);
            Settle(visitor, server, $"a spot, {trick}");
        }
        if (Stored(server) >= before) throw new TourException("no spot was raised");

        // Away in the same moment: the gift arrives, and the way back leads to the map.
        before = Stored(server);
        visitor.Hold("GiveButton", 0.8f);
        visitor.Tap("EnhanceHelpButton");
        visitor.Await<HelpTopScene>();
        visitor.Wait(1.5f);
        if (Stored(server) >= before) throw new TourException("the last gift was lost");
        visitor.Tap(40, 604);
        visitor.WaitUntil(() => Visitor.IsReady("FlagCountButton"), "the map again");
        visitor.Wait(1);
        Settle(visitor, server, "back from the help");

        // The phase is over in the meantime: the rubies come back, and the way leads to what is true now.
        MapTopStop.Open(visitor, other: false);
        before = Stored(server);
        server.Developer.Next("spot/enhance", Trick.Error, (int)ErrorData.ErrorId.SpotEnhanceOutOfDate);
        visitor.Hold("GiveButton", 0.8f);
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the word about it", 10);
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => Visitor.IsReady("MapButton"), "the house again");
        Settle(visitor, server, "out of date");
        if (Stored(server) != before) throw new TourException("refused rubies were taken");
    }

    static int Stored(LocalServer server) => server.Developer.Run(() => server.World.Player(MyUserData.Instance!.user.id).Purse.Rubies);

    /// <summary>Closes what complains, until everything is sent.</summary>
    static void Settle(Visitor visitor, LocalServer server, string what)
    {
        var ledger = World.Find<FactionTopScene>()!.userRubyData!;
        for (var quiet = 0; quiet < 8; quiet++)
        {
            visitor.Wait(0.5f);
            visitor.WaitForLoading(0.1f);
            if (Managers.Get<GeneralPopupManager>().popupCount > 0 && (Visitor.Find("OkButton") ?? Visitor.Find("CloseButton")) is { } button) visitor.Tap(button);
            if (Visitor.IsReady("RewardBackground")) visitor.Tap("RewardBackground");
            if (ledger.GetConsumeRuby() > 0 || Visitor.IsShieldUp()) quiet = 0;
        }
        if (server.Developer.Tricks.IsWaiting("devote") || server.Developer.Tricks.IsWaiting("spot/enhance")) throw new TourException($"{what}: nothing was sent");
        if (ledger.shownRuby != Stored(server) || MyUserData.Instance!.user.ruby != Stored(server))
            throw new TourException($"{what}: {ledger.shownRuby} rubies are shown, {Stored(server)} are there");
    }
}
