using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Battle;

/// <summary>Ways into battles, as a player takes them.</summary>
static class BattleWays
{
    /// <summary>A new player with the story up to this quest behind him, from the home into its battle.</summary>
    public static BattleScene StartQuest(this Visitor visitor, int quest)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Story(GameStoryMasterData.FindByQuestId(quest)!.id - 1);
        visitor.Tap("StoryButton");
        return visitor.StartNextQuest();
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
        visitor.Await<StoryTopScene>();
        visitor.WaitForScreen();
        visitor.Tap("QuestStartButton");
        return visitor.Await<BattleScene>();
    }
}
