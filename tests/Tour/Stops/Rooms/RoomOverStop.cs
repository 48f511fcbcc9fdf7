using System;
using Ardun.Util;
using Halvo;
using Tour.Stops.Battle;

namespace Tour.Stops.Rooms;

/// <summary>The fighting hours end while a room still looks for its battle: the player is told, and finds himself in the house of his faction.</summary>
public sealed class RoomOverStop : Stop
{
    public override string Name => "rooms-over";

    public override void Run(Visitor visitor)
    {
        FactionRoomStop.Enter(visitor, () => GameClock.Start(visitor));
        // Until the others are there.
        visitor.Wait(13);
        visitor.Tap("ReadyButton");
        visitor.WaitUntil(static () => Visitor.IsReady("DeckButton1"), "the search", 60);
        var later = TimeSpan.FromMinutes(50);
        DateTimeUtil.SetStandardTime(DateTimeUtil.UtcNow + later);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the message");
        visitor.Game!.Server!.Developer.MoveClock(later);
        visitor.Picture("told");
        visitor.Tap("OkButton");
        visitor.Await<FactionTopScene>();
        visitor.WaitForLoading();
        visitor.Picture("home");
    }
}
