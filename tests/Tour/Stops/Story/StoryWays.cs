using System;
using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Story;

/// <summary>Ways through the story menus, as a player takes them.</summary>
public static class StoryWays
{
    /// <summary>From the home or the story top to the scenarios of the main story.</summary>
    public static StoryGameScenarioScene GoToScenarios(this Visitor visitor)
    {
        visitor.WaitUntil(static () => World.Find<StoryGameScenarioScene>() != null || World.Find<StoryTopScene>() != null || Visitor.IsReady("StoryButton"), "the home or the stories", 40);
        if (World.Find<StoryGameScenarioScene>() == null)
        {
            if (World.Find<StoryTopScene>() == null) visitor.Tap("StoryButton");
            visitor.Await<StoryTopScene>();
            visitor.Tap("MainStoryButton");
        }
        var screen = visitor.Await<StoryGameScenarioScene>();
        visitor.WaitForScreen();
        return screen;
    }

    /// <summary>The furthest scenario that can be played, unless another one is chosen.</summary>
    public static void BeginScenario(this Visitor visitor, Func<StoryScenarioListData, bool>? choice = null)
    {
        var rows = World.FindAll<StoryScenarioItem>().Where(item => item.data is { partition: null, scenario.isPlayableScenario: true } data && choice?.Invoke(data) != false).ToList();
        var row = rows.MaxBy(static item => item.dataIndex) ?? throw new TourException("no scenario can be played here");
        visitor.Tap(row.Object.GetAllBelow<ButtonBase>().First(static button => button.Object.Name == "ScenarioButton").Object);
    }

    /// <summary>Goes with the party of the last time and skips what is told before the battle.</summary>
    public static BattleScene PassAdventure(this Visitor visitor)
    {
        visitor.WaitUntil(static () => Visitor.IsReady("PartyOkButton") || World.Find<StoryAdventureScene>() != null || BattleScene.instance != null, "the party");
        if (Visitor.IsReady("PartyOkButton")) visitor.Tap("PartyOkButton");
        visitor.WaitUntil(static () => BattleScene.instance != null || World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "an adventure or a battle", 40);
        if (BattleScene.instance == null)
        {
            visitor.Tap("SkipButton");
            visitor.Await<StoryAdventureSkipWindow>();
            visitor.Tap("OkButton");
        }
        return visitor.Await<BattleScene>();
    }
}
