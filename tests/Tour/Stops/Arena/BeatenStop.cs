using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;

namespace Tour.Stops.Arena;

using Battle = Halvo.Models.Data.Battle;

/// <summary>Somebody loses: he is told what would have helped, with the way there. In his first fight, too, he may try again before he goes home.</summary>
public sealed class BeatenStop : Stop
{
    public override string Name => "arena-beaten";

    public override void Run(Visitor visitor)
    {
        var developer = visitor.Game!.Server!.Developer;
        visitor.GoHome();
        GameClock.Start(visitor);
        MyUserData.SaveLastViewArenaSeasonStart(int.MaxValue);
        developer.Rank(User.ArenaRankCode.RankE, 3, 12);
        Lose(visitor);
        // He is also asked whether he likes the game.
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the question");
        visitor.Tap("OkButton");
        visitor.Wait(1.5f);
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("YesButton"), "the word about the store");
        visitor.Wait(0.5f);
        visitor.Picture("store");
        visitor.Tap("YesButton");
        visitor.WaitUntil(static () => Visitor.IsReady("HintButton"), "what would have helped");
        visitor.Wait(2);
        visitor.Picture("hint");
        visitor.Tap("HintButton");
        visitor.WaitUntil(static () => World.Find<ArenaTopScene>() == null, "the way there");
        visitor.Wait(2);
        visitor.Picture("way");

        developer.Rank(User.ArenaRankCode.RankE, 5, 12);
        developer.Progress(TutorialUtil.ArenaTop);
        MyUserData.Instance!.user.tutorialProgress = TutorialUtil.ArenaTop;
        Lose(visitor);
        var guide = Visitor.Guide;
        visitor.WaitUntil(() =>
        {
            if (guide.isHandDisplayed) return true;
            visitor.Tap(620, 90);
            visitor.Wait(1);
            return false;
        }, "the way home", 40);
        visitor.Wait(1);
        visitor.Picture("lesson");
        visitor.Tap("RankButton");
        visitor.WaitUntil(static () => Visitor.IsReady("CloseRankButton"), "the ranks");
        visitor.Tap("CloseRankButton");
        visitor.WaitUntil(static () => Visitor.IsReady("EntryButton"), "the arena again");
        visitor.Tap("EntryButton");
        visitor.Await<ArenaMatchingScene>();
    }

    static void Lose(Visitor visitor)
    {
        visitor.StartOnline(isArena: true);
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 40);
        visitor.Wait(1);
        visitor.Game!.Server!.Developer.Steer(MyUserData.Instance!.user.id, end: Battle.ResultType.Lose);
        visitor.WaitUntil(() => World.Find<ArenaTopScene>() != null || visitor.PassPage(), "the arena", 90);
        visitor.WaitForScreen();
    }
}
