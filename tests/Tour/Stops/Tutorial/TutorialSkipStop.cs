using System.Threading;
using Engine;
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
        visitor.Tap("SkipTutorialButton");
        visitor.Wait(1);
        visitor.Picture("question");
        visitor.Tap("SkipCheckBox");
        visitor.Wait(0.3f);
        visitor.Picture("ticked");
        visitor.Tap("SkipOkButton");
        visitor.WaitUntil(static () => World.Find<GeneralTextInputPopup>() != null, "the question for the name");
        visitor.Wait(1);
        visitor.Tap(World.Find<HalvoInputField>()!.Object);
        visitor.Type("はやて");
        visitor.Picture("name");
        visitor.Tap("OkButton");
        visitor.Wait(1.5f);
        visitor.Picture("sure");
        visitor.Tap("OkButton");
        visitor.Await<MyPageTopScene>();
        visitor.Wait(6);
        visitor.Picture("home");
        new Pupil(visitor).LearnUntil(TutorialUtil.StartupComplete);
        visitor.Wait(12);
    }
}
