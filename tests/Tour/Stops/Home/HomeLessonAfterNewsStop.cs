using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using World = Engine.World;

namespace Tour.Stops.Home;

/// <summary>The first home of a start has news to tell and something to teach: one after the other, and nothing locks the player in.</summary>
public sealed class HomeLessonAfterNewsStop : Stop
{
    public override string Name => "home-lesson-news";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Restart();
        visitor.SkipToTitle();
        MyUserData.SaveLastReadNewsDate(default);
        visitor.TapToStart();
        // As after a battle that was lost while the program was closed.
        var guide = Visitor.Guide;
        visitor.WaitUntil(() => guide.growthTutorialStarted = World.Find<MyPageTopScene>() != null, "the home", 60);
        visitor.WaitUntil(static () => Visitor.IsReady("CloseNewsButton"), "the news");
        visitor.Picture("news");
        visitor.Tap("CloseNewsButton");
        visitor.WaitUntil(() => guide.isCharacterInstantiated, "somebody who teaches");
        visitor.WaitUntil(() =>
        {
            visitor.Tap(600, 90);
            visitor.Wait(0.5f);
            return guide.isSpotlightDisplayed && !Visitor.IsShieldUp();
        }, "the way to the characters", 60);
    }
}
