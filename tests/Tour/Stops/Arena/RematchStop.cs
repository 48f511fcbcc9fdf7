using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Tour.Together;

namespace Tour.Stops.Arena;

/// <summary>A practice fight against computer players, another one with the same, and the way out.</summary>
public sealed class RematchStop : Stop
{
    public override string Name => "arena-rematch";

    public override void Run(Visitor visitor)
    {
        var developer = visitor.Game!.Server!.Developer;
        visitor.GoHome();
        GameClock.Start(visitor);
        developer.Bots(pace: 0.1);
        Pair.Enter(visitor, new ArenaTopScene.Wish(Pair.Rank(visitor), Pair.Party) { newRoom = ArenaRoom.PrivacyType.PrivateRandom, mode = ArenaTopScene.Mode.Exhibition });
        var first = Pair.WaitForBoard(visitor);
        // It is over while everybody still takes his place.
        visitor.Wait(4);
        developer.Dice(Enumerable.Repeat(0.1, 100));
        developer.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Lose);
        Pair.PlayAgain(visitor);
        visitor.Wait(3);
        visitor.Picture("room");
        if (Pair.WaitForBoard(visitor) == first) throw new TourException("It is the same battle.");
    }
}
