using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Rooms;

/// <summary>Every call behind a room is refused, comes late and gets lost: there is a word about it, and the player gets into his battle all the same.</summary>
public sealed class RoomTroubleStop : Stop
{
    static readonly (Trick Kind, int Value)[] tricks = [(Trick.Error, 1101), (Trick.Delay, 2500), (Trick.DropBefore, 0), (Trick.DropAfter, 0)];

    static readonly string[] calls = ["room/join_queue", "room/info", "room/switch_main_character", "room/ready", "room/unready", "room/leave", "resume"];

    /// <summary>From the house into a room.</summary>
    static readonly string[] way = ["JoinButton", "JoinBattleButton", "PartyOkButton"];

    int words;

    public override string Name => "rooms-trouble";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        // Alone he has all the time he needs.
        server.Bots(off: true);
        foreach (var (trick, value) in tricks)
        {
            words = 0;
            foreach (var call in calls) server.Next(call, trick, value);
            Persist(visitor, $"{trick}: the room", static () => Visitor.IsReady("ReadyButton"));
            foreach (var button in new[] { "ChangeButton", "ReadyButton", "ReadyButton" })
            {
                visitor.Tap(button);
                visitor.Wait(3.5f);
                Persist(visitor, $"{trick}: the room after {button}", static () => Visitor.IsReady("ReadyButton"));
            }
            visitor.Picture(trick.ToString());
            Persist(visitor, $"{trick}: the way out", () =>
            {
                if (World.Find<BattleMatchingScene>() == null) return Visitor.IsReady("JoinBattleButton") || Visitor.IsReady("JoinButton");
                visitor.Tap(40, 604);
                return false;
            }, isLeaving: true);
            if (trick == Trick.Error && words < calls.Length / 2) throw new TourException($"only {words} words about {calls.Length} refusals");
        }
        server.ForgetTricks();
        server.Bots();
        foreach (var (trick, value) in tricks) server.Next("room/ready_for_matching", trick, value);
        Persist(visitor, "the battle", () =>
        {
            if (Visitor.IsReady("ReadyButton") && Visitor.Find("ReadyButton")!.Get<PlateButton>()!.text == "準備OK") visitor.Tap(Visitor.Find("ReadyButton")!);
            return BattleScene.instance != null;
        });
        visitor.Complaints.Clear();
    }

    /// <summary>Reads what is said, and taps on towards the room. What is refused leads back to where it can be tried again.</summary>
    void Persist(Visitor visitor, string what, Func<bool> isThere, bool isLeaving = false) => visitor.WaitUntil(() =>
    {
        visitor.Wait(0.7f);
        if (ServiceLocator.Current.GetInstance<GeneralPopupManager>().popupCount > 0)
        {
            // A word lies above the shield of the call that it is about.
            if (!Visitor.IsSeen("OkButton")) return false;
            words++;
            visitor.Tap(Visitor.Find("OkButton")!);
            return false;
        }
        if (isThere()) return true;
        if (!isLeaving && Array.Find(way, Visitor.IsReady) is { } button) visitor.Tap(Visitor.Find(button)!);
        return false;
    }, what, 150);
}
