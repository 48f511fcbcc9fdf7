using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Arena;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rooms;

/// <summary>A number that no room has, a full room and a closed one, in the war and in practice: the player reads why, and is asked again.</summary>
public sealed class PasscodeStop : Stop
{
    public override string Name => "rooms-passcode";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.BattleList);
        visitor.Tap("PasscodeButton");
        visitor.Tap("JoinRoomButton");
        foreach (var refusal in new[] { ErrorData.ErrorId.RoomJoinWithPasswordFailed, ErrorData.ErrorId.RoomFull })
        {
            visitor.WaitUntil(static () => Visitor.IsReady("Digit4Button"), "the digits");
            for (var i = 0; i < 5; i++) visitor.Tap("Digit4Button");
            visitor.Tap("OkButton");
            Refuse(visitor, "room/join_queue", refusal);
        }
        visitor.WaitUntil(static () => Visitor.IsReady("Digit4Button"), "the digits again");
        visitor.Tap("CancelButton");
        visitor.WaitUntil(static () => Visitor.IsReady("JoinBattleButton"), "the battles");

        visitor.Game!.Server!.Developer.MoveClock(System.TimeSpan.FromMinutes(15));
        visitor.OpenArena();
        visitor.Tap("PracticeButton");
        visitor.WaitUntil(static () => Visitor.IsReady("PasscodeButton"), "practice");
        visitor.Wait(1);
        visitor.Picture("practice");
        visitor.Tap("PasscodeButton");
        foreach (var refusal in new[] { ErrorData.ErrorId.ArenaRoomNotFound, ErrorData.ErrorId.ArenaRoomClosed })
        {
            visitor.WaitUntil(static () => Visitor.IsReady("CancelButton"), "the field");
            visitor.Tap(568, 300);
            visitor.Type("１２345");
            visitor.Wait(0.3f);
            visitor.Tap("OkButton");
            Refuse(visitor, "arena/room/join_queue", refusal);
        }
        visitor.WaitUntil(static () => Visitor.IsReady("CancelButton"), "the field again");
    }

    static void Refuse(Visitor visitor, string call, ErrorData.ErrorId refusal)
    {
        visitor.Game!.Server!.Developer.Next(call, Trick.Error, (int)refusal);
        visitor.WaitUntil(static () => Visitor.IsReady("PartyOkButton"), "the party");
        visitor.Tap("PartyOkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), $"a word about {refusal}");
        visitor.Wait(0.5f);
        visitor.Picture(refusal.ToString());
        visitor.Tap("OkButton");
    }
}
