using Halvo;
using Tour.Stops.App;

namespace Tour.Stops.Home;

/// <summary>The first home of a start has something to teach and news to tell: the news wait for the next visit, and nothing locks the player in.</summary>
public sealed class HomeLessonAfterNewsStop : Stop
{
    public override string Name => "home-lesson-news";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Restart();
        visitor.SkipToTitle();
        // As after a battle that was lost while the program was closed.
        var guide = Visitor.Guide;
        guide.growthTutorialStarted = true;
        visitor.TapToStart();
        visitor.WaitUntil(() => guide.isCharacterInstantiated, "somebody who teaches", 60);
        visitor.WaitUntil(() =>
        {
            visitor.Tap(600, 90);
            visitor.Wait(0.5f);
            return guide.isSpotlightDisplayed && !Visitor.IsShieldUp();
        }, "the way to the characters", 60);
        visitor.Picture("lesson");
        guide.SpotlightHideImmediately();
        guide.growthTutorialStarted = false;
        visitor.Change<StoryTopScene>();
        visitor.Wait(0.5f);
        visitor.Change<MyPageScene>();
        visitor.ReadNews();
    }
}
