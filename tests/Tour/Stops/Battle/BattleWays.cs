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

    public static BattleScene StartNextQuest(this Visitor visitor)
    {
        visitor.Await<StoryTopScene>();
        visitor.WaitForScreen();
        visitor.Tap("QuestStartButton");
        return visitor.Await<BattleScene>();
    }
}
