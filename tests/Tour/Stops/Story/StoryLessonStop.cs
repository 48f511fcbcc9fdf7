using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Characters;
using Tour.Stops.Home;

namespace Tour.Stops.Story;

/// <summary>A scenario has opened the first story of a hero: the player is led from the main story to that hero's first episode.</summary>
public sealed class StoryLessonStop : Stop
{
    public override string Name => "story-lesson";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var opener = MasterData.gamestorymasters.First(static story => story.unlockCharacterId != null);
        visitor.Game!.Server!.Developer.Story(opener.id);
        StorySceneUtil.ChangeSceneAfterGameStoryFinished(opener, isCleared: true, isFirstTimeCleared: true);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the news", 40);
        visitor.Picture("news");
        visitor.Tap("OkButton");
        visitor.Wait(2);
        visitor.Listen(static () => Visitor.Guide.isHandDisplayed);
        Look(visitor, "back");
        visitor.Tap(40, 602);
        visitor.Await<StoryTopScene>();
        Look(visitor, "top");
        visitor.Tap("CharacterStoryButton");
        visitor.Await<StoryCharacterSelectScene>();
        Look(visitor, "cell");
        visitor.Tap(World.FindAll<StoryCharacterSelectListItemCell>().First(static cell => cell.story?.characterMasterId == Visitor.Guide.charaStoryTutorialCharacterId).Object);
        visitor.Await<StoryCharacterEpisodeScene>();
        visitor.Wait(3);
        visitor.Picture("episode");
        visitor.Listen(static () => !Visitor.Guide.charaStoryTutorialStarted);
        visitor.WaitForScreen();
        visitor.Tap("EpisodeButton");
        visitor.Await<StoryCharacterScenarioScene>();
    }

    static void Look(Visitor visitor, string name)
    {
        visitor.WaitUntil(static () => Visitor.Guide.isHandDisplayed, "the hand before " + name);
        visitor.Wait(0.5f);
        visitor.Picture(name);
    }
}
