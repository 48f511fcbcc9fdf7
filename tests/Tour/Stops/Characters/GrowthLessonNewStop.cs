using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.App;
using Tour.Stops.Home;

namespace Tour.Stops.Characters;

/// <summary>After the first evening nobody has grown yet: the player is shown the window of the automatic level-up, and takes what it offers at once.</summary>
public sealed class GrowthLessonNewStop : Stop
{
    public override string Name => "growth-lesson-new";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Story(105);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.MapEnd);
        visitor.EnterFromTerms();
        visitor.TakePresents();
        visitor.Tap("OrdealCloseButton");
        visitor.WaitUntil(static () => Visitor.IsReady("MissionButton"), "the home");
        Managers.Get<SceneManager>().ChangeScene<CharaTopScene>();
        visitor.LearnToGrow(() =>
        {
            // The first time the server does not answer: the same two ways stay open.
            visitor.Game!.Server!.Developer.Next("character/growth/unlock", Trick.Error, 2002);
            visitor.Tap("LevelUpOkButton");
            visitor.AnswerError();
            visitor.Wait(1);
            visitor.Picture("again");
            visitor.Tap("LevelUpOkButton");
        });
        if (MyUserData.GetMaxCharacterLevel() < 5) throw new TourException("nobody has grown");
        visitor.Wait(2);
    }
}
