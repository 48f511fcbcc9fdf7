using System.IO;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Together;

/// <summary>
/// Two programs on one server: the players meet in a room, fight each other, and want another fight. One of the programs is killed
/// twice, in the room and in the battle, and its player comes back to where he was.
/// </summary>
public sealed class TogetherStop : Stop
{
    public override string Name => "together";

    public override void Run(Visitor visitor)
    {
        var folder = Directory.CreateTempSubdirectory("tour-friend-").FullName;
        var pictures = Path.GetFullPath("artifacts/tour/together-friend");
        // Whoever plays on somebody else's server needs its secrets.
        File.Copy(Path.Combine(visitor.DataFolder, SecretSettings.FileName), Path.Combine(folder, SecretSettings.FileName));
        visitor.GoHome();
        RealTime.Keep();
        var friend = new Friend(visitor, folder, pictures);
        try
        {
            var id = long.Parse(friend.Do("begin"), System.Globalization.CultureInfo.InvariantCulture);
            // Long enough for somebody who has to begin again.
            visitor.Game!.Server!.Developer.Bots(pace: 2);
            Pair.Enter(visitor, new ArenaTopScene.Wish(Pair.Rank(visitor), Pair.Party) { newRoom = ArenaRoom.PrivacyType.PrivateFixed, mode = ArenaTopScene.Mode.Exhibition });
            var code = "";
            visitor.WaitUntil(() => (code = Visitor.Find("password")?.Get<Text>()?.Value ?? "") != "", "the passcode");
            friend.Do($"join {code}");
            visitor.WaitUntil(() => IsInRoom(id), "the friend in the room");

            friend.Dispose();
            visitor.Wait(1);
            friend = new Friend(visitor, folder, pictures);
            friend.Do("return");
            friend.Do("room");
            visitor.Picture("room");
            friend.Do("picture room");
            if (!IsInRoom(id)) throw new TourException("The friend has come back, but not into the room.");

            visitor.Game.Server.Developer.Bots();
            var battle = Meet(visitor, friend);
            visitor.Picture("battle");
            friend.Dispose();
            visitor.Wait(1);
            friend = new Friend(visitor, folder, pictures);
            friend.Do("return");
            if (friend.Do("board").Split(' ')[0] != battle) throw new TourException("The friend has come back into another battle.");
            friend.Do("picture battle");

            // The computer players want another fight, too.
            visitor.Game.Server.Developer.Dice(Enumerable.Repeat(0.1, 100));
            visitor.Game.Server.Developer.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Win);
            var again = friend.Begin("again");
            Pair.PlayAgain(visitor);
            visitor.WaitUntil(() => again.IsCompleted, "the friend wants another fight, too", 120);
            again.GetAwaiter().GetResult();
            visitor.WaitUntil(() => IsInRoom(id), "both in the next room");
            visitor.Picture("again");
            if (Meet(visitor, friend) == battle) throw new TourException("The second battle is the first one.");
        }
        finally
        {
            friend.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }

    static bool IsInRoom(long userId) => World.FindAll<ArenaMatchingUser>().Any(place => place.data?.userId == userId);

    /// <returns>The battle in which both stand, on different sides.</returns>
    static string Meet(Visitor visitor, Friend friend)
    {
        var theirs = friend.Begin("board");
        var mine = Pair.WaitForBoard(visitor).Split(' ');
        visitor.WaitUntil(() => theirs.IsCompleted, "the friend's board", 60);
        var other = theirs.GetAwaiter().GetResult().Split(' ');
        if (mine[0] != other[0]) throw new TourException($"One fights in battle {mine[0]}, the other in {other[0]}.");
        if (mine[1] == other[1]) throw new TourException("They fight on the same side.");
        return mine[0];
    }
}
