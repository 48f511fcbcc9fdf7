using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Results;

/// <summary>What players say to each other after a battle; after a practice fight also whether there is another one.</summary>
public sealed class TalkStop : Stop
{
    public override string Name => "results-talk";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Halvo.Server.Stage.War);
        GameClock.Start(visitor);
        Decide(visitor, isArena: false);
        visitor.Picture("factions");
        visitor.Tap("ナイス");
        visitor.Wait(0.6f);
        visitor.Picture("word");
        AskFriend(visitor);
        visitor.Tap("OkButton");
        visitor.Await<BattleResultWindow>();
        visitor.LeaveBattle();

        AskAgain(visitor);
        visitor.Tap("NoButton");
        visitor.Await<ArenaTopScene>();
        visitor.WaitForScreen();

        // The others were faster.
        AskAgain(visitor);
        visitor.Game!.Server!.Developer.Next("arena/room/rematch_accept", Trick.Error, 26001);
        visitor.Tap("AgainButton");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the message");
        visitor.Wait(0.5f);
        visitor.Picture("full");
        visitor.Tap("OkButton");
        visitor.Await<ArenaTopScene>();
        visitor.WaitForScreen();

        AskAgain(visitor);
        visitor.Tap("AgainButton");
        visitor.Await<ArenaMatchingScene>();
        visitor.Wait(2);
        visitor.Picture("again");
    }

    static void AskAgain(Visitor visitor)
    {
        Decide(visitor, isArena: true);
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("AgainButton"), "the question");
        visitor.Wait(5);
        visitor.Picture("question");
    }

    /// <summary>Computer players have no button; here they are given theirs.</summary>
    static void AskFriend(Visitor visitor)
    {
        var ally = Thumb.Battle!.playerController.friendsExceptMe.Select(static player => player.character.userId!.Value).First();
        var buttons = World.FindInMemory<BattleResultFriendButton>().Where(static button => button.Object.Parent!.ActiveInHierarchy).ToList();
        foreach (var button in buttons)
        {
            button.Object.Active = true;
            button.Setup(isFriend: button != buttons[0], applying: false, ally);
        }
        visitor.Wait(0.2f);
        visitor.Picture("friends");
        visitor.Tap("FriendButton");
        visitor.Wait(1);
        if (Visitor.Find("FriendButton")!.Get<GenericButton>()!.isInteractable) throw new TourException("He can be asked twice.");
        visitor.Picture("asked");
    }

    static void Decide(Visitor visitor, bool isArena)
    {
        // The same allies each time: one of them may already be a friend.
        visitor.Game!.Server!.Developer.Dice([], 4);
        visitor.StartOnline(isArena, ArenaRoom.PrivacyType.PrivateRandom);
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the board", 60);
        visitor.Wait(8);
        // Everybody wants to go on.
        visitor.Game.Server.Developer.Dice(Enumerable.Repeat(0d, 200));
        visitor.Game.Server.Developer.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Win);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the words", 60);
        visitor.Wait(1);
    }
}
