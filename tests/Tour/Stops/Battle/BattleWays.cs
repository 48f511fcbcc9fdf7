using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Home;
using Tour.Stops.Story;
using Key = Engine.Key;
using World = Engine.World;

namespace Tour.Stops.Battle;

/// <summary>Ways into battles and out of them.</summary>
public static class BattleWays
{
    static readonly string[] Answers = ["CancelButton", "OkButton"];

    static SceneManager Scenes => Managers.Get<SceneManager>();

    /// <summary>A player is inside a battle from its first picture to the last tap on its result.</summary>
    public static bool IsOver => BattleScene.instance == null && !BattleResumeScene.exists && !Scenes.isChanging && !Scenes.isLoading
        && Scenes.currentMainScene != typeof(BattleScene) && World.Find<TopScene>() == null;

    /// <summary>A new player with the story up to this quest behind him, from the home through the story into its battle.</summary>
    public static BattleScene StartQuest(this Visitor visitor, int quest, Loan? loan = null)
    {
        visitor.GoHome();
        if (loan != null) visitor.Game!.Server!.Developer.Lend(MyUserData.Instance!.user.id, loan);
        SkipLessons();
        visitor.Game!.Server!.Developer.Story(GameStoryMasterData.FindByQuestId(quest)!.id - 1);
        visitor.GoToScenarios();
        visitor.BeginScenario();
        return visitor.PassAdventure();
    }

    /// <summary>Whoever comes for the battle needs no lesson in it.</summary>
    public static void SkipLessons()
    {
        StoryState.Obtain().isTutorialForAutoPassed = StoryState.Obtain().isTutorialForPinPassed = true;
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
    }

    /// <summary>From wherever the player is, without the story around it.</summary>
    public static BattleScene EnterQuest(this Visitor visitor, int quest)
    {
        BeginQuest(quest);
        return visitor.Await<BattleScene>();
    }

    public static void BeginQuest(int quest) =>
        Scenes.ChangeScene<BattleScene>(new BattleScene.SceneParam(quest, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse)));

    /// <summary>A battle against computer players, entered as from a room in which all have gathered.</summary>
    public static BattleScene StartOnline(this Visitor visitor, bool isArena, ArenaRoom.PrivacyType privacy = ArenaRoom.PrivacyType.Public)
    {
        var id = visitor.Game!.Server!.Developer.Battle(MyUserData.Instance!.user.id, isArena, privacy);
        var connect = HalvoMultiplayerServiceManager.Instance.ConnectAsync();
        visitor.WaitUntil(() => connect.IsCompleted, "the line");
        Scenes.ChangeScene<BattleScene>(new BattleScene.SceneParam(
            id, Halvo.Models.Data.Battle.BattleStatus.PrepareBeforeLoadingCompleted, isArena ? BattleScene.GvgType.Arena : BattleScene.GvgType.Gvg, isResume: false, null));
        return visitor.Await<BattleScene>();
    }

    /// <summary>The page that tells what the quest is about waits for a tap, or for Return.</summary>
    public static void PassOpening(this Visitor visitor)
    {
        visitor.WaitUntil(() => World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true }, "the opening", 60);
        visitor.Wait(1.2f);
        visitor.Picture("opening");
        visitor.Host.Keys.Press(Key.Return);
        visitor.WaitUntil(() => World.Find<BattlePveStart>() == null, "the start of the battle");
    }

    /// <summary>Past all that the result has to tell, to one of its ways on.</summary>
    public static void PassResult(this Visitor visitor, string way = "OkButton")
    {
        visitor.WaitUntil(() => Visitor.IsReady(way), "the result", 60);
        visitor.Wait(1);
        visitor.Picture("result");
        visitor.Tap(way);
    }

    /// <summary>Taps through everything that is told after a battle. Whoever has lost does not try again.</summary>
    public static void LeaveBattle(this Visitor visitor)
    {
        visitor.Wait(4);
        visitor.Picture("result");
        visitor.WaitUntil(visitor.PassPage, "the way out of the battle", 90);
    }

    /// <summary>One tap on whatever is told after a battle. It has to be seen for a moment.</summary>
    /// <returns>Whether the battle has been left.</returns>
    public static bool PassPage(this Visitor visitor)
    {
        visitor.Wait(1);
        if (IsOver) return true;
        // Who has lost is asked whether he tries again. The button may be about to go: whoever waited for it would wait in vain.
        if (Array.Find(Answers, Visitor.IsReady) is { } answer) visitor.Tap(Visitor.Find(answer)!);
        else visitor.Tap(568, 320);
        return IsOver;
    }
}
