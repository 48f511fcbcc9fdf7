using System;
using System.Linq;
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
    const int Refusal = 1101;

    static readonly string[] calls = ["room/join_queue", "room/info", "room/switch_main_character", "room/ready", "room/unready", "room/ready_for_matching", "room/emoticon", "room/leave", "resume"];

    public override string Name => "rooms-trouble";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        foreach (var (trick, value) in new[] { (Trick.Error, Refusal), (Trick.Delay, 2500), (Trick.DropBefore, 0), (Trick.DropAfter, 0) })
        {
            var words = 0;
            foreach (var call in calls) server.Next(call, trick, value);
            // In, and out again. A word lies above the shield of the call that it is about.
            Persist("JoinBattleButton", "PartyOkButton");
            Persist("PartyOkButton", "ReadyButton");
            Persist("ChangeButton", "ReadyButton");
            Persist("ReadyButton", "ReadyButton");
            visitor.Picture(trick.ToString());
            Leave();
            if (trick == Trick.Error && words == 0) throw new TourException("nobody said that something was refused");

            // Taps until the next thing is there. What is refused leads back to where it can be tried again.
            void Persist(string button, string next) => visitor.WaitUntil(() =>
            {
                visitor.Wait(0.7f);
                if (Answer()) return false;
                if (Visitor.IsReady(button))
                {
                    visitor.Tap(button);
                    visitor.Wait(1.5f);
                }
                else if (Visitor.IsReady("JoinButton")) visitor.Tap("JoinButton");
                else if (Visitor.IsReady("JoinBattleButton")) visitor.Tap("JoinBattleButton");
                else if (Visitor.IsReady("PartyOkButton")) visitor.Tap("PartyOkButton");
                return !Answer() && Visitor.IsReady(next);
            }, $"{trick}: {next} after {button}", 120);

            void Leave() => visitor.WaitUntil(() =>
            {
                visitor.Wait(0.7f);
                if (Answer()) return false;
                if (World.Find<BattleMatchingScene>() != null) visitor.Tap(40, 604);
                return World.Find<FactionTopScene>() != null && (Visitor.IsReady("JoinBattleButton") || Visitor.IsReady("JoinButton"));
            }, $"{trick}: the way out", 120);

            bool Answer()
            {
                if (ServiceLocator.Current.GetInstance<GeneralPopupManager>().popupCount == 0) return false;
                if (new[] { "OkButton", "YesButton", "CloseButton" }.FirstOrDefault(Visitor.IsSeen) is not { } button) return true;
                words++;
                visitor.Tap(button);
                return true;
            }
        }
    }
}
