using Halvo;
using Halvo.Server;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Story;

/// <summary>Behind a finished scenario every call fails once, and the player still comes back to his list.</summary>
public sealed class StoryReturnStop : Stop
{
    public override string Name => "story-return";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var server = visitor.Game!.Server!.Developer;
        server.Story(301);
        visitor.GoToScenarios();
        visitor.BeginScenario();
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 40);
        foreach (var call in new[] { "story/complete_adv", "user/story_info", "story/challenge_info" }) server.Next(call, Trick.Error, 1101);
        visitor.Tap("SkipButton");
        visitor.Tap("OkButton");
        // Errors, the question whether to try again, and the board.
        for (var i = 0; i < 12 && !IsBack(); i++)
        {
            visitor.WaitUntil(static () => Visitor.IsSeen("OkButton") || IsBack(), $"a way on after {i} answers");
            if (IsBack()) break;
            visitor.Wait(0.5f);
            // It may have been the last one, on its way out.
            if (!Visitor.IsSeen("OkButton")) continue;
            visitor.Picture($"{i}");
            visitor.CloseMessage();
            visitor.Wait(1);
        }
        visitor.WaitForScreen();
        visitor.Picture("list");
    }

    static bool IsBack() => World.Find<StoryGameScenarioScene>() != null && !Visitor.IsShieldUp();
}
