using System.Threading;
using Halvo;
using Halvo.Models.Service;
using Tour.Stops.App;

namespace Tour.Stops.Tutorial;

/// <summary>Somebody who knows how to fight leaves the lessons out, tells his name, and is at home with everything they would have given.</summary>
public sealed class TutorialSkipStop : Stop
{
    public override string Name => "tutorial-skip";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Tap("AgreeButton");
        visitor.Await<MovieManager>();
        visitor.WaitForScreen();
        // The film is read in the background, at the speed of real life.
        for (var i = 0; i < 60; i++)
        {
            visitor.Wait(0.1f);
            Thread.Sleep(10);
        }
        visitor.Picture("introduction");
        new Pupil(visitor).LearnUntil(TutorialUtil.AssetDownloaded);
        visitor.Await<LessonFilm>();
        visitor.WaitForScreen();
        visitor.Wait(2);
        visitor.Tap(568, 320);
        visitor.Wait(3);
        visitor.Picture("lesson");
        visitor.SkipLessons();

        // Somebody else begins on the same device: for him the lessons are there.
        UserService.DeleteUserData(keepUuid: false, keepSubdomain: true, keepSessionData: false);
        visitor.ReturnToTitle();
        visitor.TapToStart();
        visitor.WaitUntil(static () => Visitor.IsReady("AgreeButton"), "the terms");
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.Read1_1);
    }
}
