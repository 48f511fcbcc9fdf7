using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;
using Tour.Stops.Story;

namespace Tour.Stops.Battle;

/// <summary>Ways into battles, as a player takes them.</summary>
static class BattleWays
{
    /// <summary>A new player with the story up to this quest behind him, from the home into its battle.</summary>
    public static BattleScene StartQuest(this Visitor visitor, int quest)
    {
        visitor.GoToQuest(quest);
        return visitor.StartNextQuest();
    }

    /// <summary>As far as the button that begins it.</summary>
    public static void GoToQuest(this Visitor visitor, int quest)
    {
        visitor.GoHome();
        // Whoever comes for the battle needs no lesson in it.
        StoryState.Obtain().isTutorialForAutoPassed = StoryState.Obtain().isTutorialForPinPassed = true;
        visitor.Game!.Server!.Developer.Story(GameStoryMasterData.FindByQuestId(quest)!.id - 1);
        visitor.GoToScenarios();
    }

    /// <summary>A battle against computer players, entered as from a room in which all have gathered.</summary>
    public static BattleScene StartOnline(this Visitor visitor, bool isArena)
    {
        var id = visitor.Game!.Server!.Developer.Battle(MyUserData.Instance!.user.id, isArena);
        var connect = HalvoMultiplayerServiceManager.Instance.ConnectAsync();
        visitor.WaitUntil(() => connect.IsCompleted, "the line");
        ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<BattleScene>(new BattleScene.SceneParam(
            id, Halvo.Models.Data.Battle.BattleStatus.PrepareBeforeLoadingCompleted, isArena ? BattleScene.GvgType.Arena : BattleScene.GvgType.Gvg, isResume: false, null));
        return visitor.Await<BattleScene>();
    }

    public static BattleScene StartNextQuest(this Visitor visitor)
    {
        visitor.GoToScenarios();
        visitor.BeginScenario();
        return visitor.PassAdventure();
    }

    /// <summary>The page that tells what the quest is about waits for a tap.</summary>
    public static void PassOpening(this Visitor visitor)
    {
        visitor.WaitUntil(() => World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true }, "the opening", 60);
        visitor.Wait(1.2f);
        visitor.Picture("opening");
        visitor.Tap(568, 320);
        visitor.WaitUntil(() => World.Find<BattlePveStart>() == null, "the start of the battle");
    }
}
