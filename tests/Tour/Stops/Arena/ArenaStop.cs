using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;

namespace Tour.Stops.Arena;

/// <summary>The arena as a lone player finds it: its top with all that can be looked up, the party, the room that fills, and the battle.</summary>
public sealed class ArenaStop : Stop
{
    public override string Name => "arena";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        GameClock.Start(visitor);
        visitor.Game!.Server!.Developer.Rank(User.ArenaRankCode.RankE, 3, 12);
        visitor.OpenArena();
        visitor.Picture("top");
        visitor.Tap("PracticeButton");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "what opens the practice");
        visitor.Wait(0.5f);
        visitor.Picture("locked");
        visitor.Tap("OkButton");
        visitor.Wait(1);
        foreach (var (button, close) in new[] { ("RankButton", "CloseRankButton"), ("RankingButton", "CloseRankingButton") })
        {
            visitor.Tap(button);
            visitor.WaitUntil(() => Visitor.IsReady(close), button);
            visitor.Wait(1.5f);
            visitor.WaitForLoading();
            visitor.Picture(button);
            visitor.Tap(close);
            visitor.Wait(1);
        }
        visitor.Tap("RewardButton");
        visitor.WaitUntil(() => Visitor.IsReady("CloseButton"), "the rewards");
        visitor.Wait(0.5f);
        visitor.Picture("rewards");
        visitor.Tap("CloseButton");
        visitor.Wait(1);
        visitor.Tap("EntryButton");
        visitor.WaitUntil(() => Visitor.IsReady("PartyOkButton"), "the party");
        visitor.Wait(0.5f);
        visitor.WaitForLoading();
        visitor.Picture("party");
        visitor.Tap("PartyChangeButton");
        visitor.WaitUntil(() => Visitor.IsReady("ListBackButton"), "the list");
        visitor.WaitForLoading();
        visitor.Tap("MemberRow");
        visitor.Wait(0.6f);
        visitor.Picture("members");
        visitor.Tap("ListBackButton");
        visitor.Wait(0.5f);
        visitor.Tap("PartyOkButton");
        visitor.Await<ArenaMatchingScene>();
        visitor.Wait(1);
        visitor.Picture("alone");
        visitor.Sheet("room", 3, System.Linq.Enumerable.Range(0, 9), _ => visitor.Wait(1.2f));
        visitor.WaitUntil(static () => BattleScene.instance != null, "the battle", 60);
    }
}

static class ArenaWays
{
    public static void OpenArena(this Visitor visitor)
    {
        // The opening of the season has a stop of its own.
        Halvo.Models.Data.MyUserData.SaveLastViewArenaSeasonStart(int.MaxValue);
        Managers.Get<SceneManager>().ChangeScene<ArenaTopScene>();
        visitor.Await<ArenaTopScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("EntryButton"), "the way in", 40);
        visitor.Wait(2);
        visitor.WaitForLoading();
    }
}
