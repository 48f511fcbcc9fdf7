using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Story;

/// <summary>All pages of the story menus, by taps alone.</summary>
public sealed class StoriesStop : Stop
{
    public override string Name => "stories";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFestival();
        visitor.Game!.Server!.Developer.Story(203);
        visitor.Tap("StoryButton");
        visitor.Await<StoryTopScene>();
        Look(visitor, "top");

        visitor.GoToScenarios();
        Look(visitor, "scenarios");
        visitor.Tap("RewardButton");
        visitor.Await<StoryRewardConfirmWindow>();
        Look(visitor, "rewards");
        visitor.Tap("DropTab");
        Look(visitor, "drops");
        // What a thing is takes the window's place for a while.
        visitor.Tap(240, 381);
        var detail = visitor.Await<UsualItemDetailPopupScene>();
        Look(visitor, "drop");
        detail.TryClose();
        visitor.WaitForScreen();
        visitor.Wait(0.5f);
        visitor.Tap("CloseButton");
        visitor.WaitForScreen();
        visitor.Tap("EpisodeSelectButton");
        visitor.Await<StoryGameEpisodeScene>();
        Look(visitor, "episodes");
        Back(visitor);
        visitor.Await<StoryGameScenarioScene>();
        Back(visitor);

        visitor.Await<StoryTopScene>();
        visitor.Tap("EventStoryButton");
        visitor.Await<StoryEventEpisodeScene>();
        Look(visitor, "events");
        visitor.Tap("EpisodeButton");
        visitor.Await<StoryEventScenarioScene>();
        Look(visitor, "event");
        Back(visitor);
        visitor.Await<StoryEventEpisodeScene>();
        Back(visitor);

        visitor.Await<StoryTopScene>();
        visitor.Tap("CharacterStoryButton");
        visitor.Await<StoryCharacterSelectScene>();
        Look(visitor, "characters");
        visitor.Tap("CharacterCell");
        visitor.Await<StoryCharacterEpisodeScene>();
        Look(visitor, "character");
        visitor.Tap("EpisodeButton");
        visitor.Await<StoryCharacterScenarioScene>();
        Look(visitor, "character-scenarios");
        Back(visitor);
        visitor.Await<StoryCharacterEpisodeScene>();
        Back(visitor);
        visitor.Await<StoryCharacterSelectScene>();
        Back(visitor);

        visitor.Await<StoryTopScene>();
        visitor.Tap("FactionStoryButton");
        visitor.Await<StoryCitadelScenarioScene>();
        Look(visitor, "factions");

        // As news do. The way back leads to where the link was.
        HalvoSceneChanger.Instance.OpenLink($"Halvo.StoryEventEpisodeScene?{MasterData.eventstoryepisodemasters[0].id}", null, null);
        visitor.Await<StoryEventEpisodeScene>();
        Back(visitor);
        visitor.Await<StoryCitadelScenarioScene>();
    }

    static void Look(Visitor visitor, string name)
    {
        visitor.WaitForScreen();
        visitor.WaitForLoading(0.7f);
        visitor.Picture(name);
    }

    /// <summary>As the back key does.</summary>
    static void Back(Visitor visitor)
    {
        visitor.WaitForScreen();
        visitor.Tap(40, 602);
    }
}
