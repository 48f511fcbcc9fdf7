using System.Threading;
using Halvo;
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
    }
}
