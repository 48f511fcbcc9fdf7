using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>The hand points at the map, and the player takes the large button that leads to the same place. After the first evening he may go wherever he likes.</summary>
public sealed class OtherWaysStop : Stop
{
    public override string Name => "home-other-ways";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        // Each visit begins anew.
        visitor.Tap("SettingButton");
        visitor.Await<SettingScene>();
        visitor.WaitForScreen();
        LookAround(visitor, TutorialUtil.Read1_3, "gacha");
        visitor.Tap("GachaButton");
        visitor.Await<GachaTopScene>();
        Listen(visitor, "the light on the first draw");

        LookAround(visitor, TutorialUtil.ArenaStart, "arena");
        visitor.Tap("ArenaButton");
        visitor.Await<ArenaTopScene>();
        Listen(visitor, "the light on the first fight");

        LookAround(visitor, TutorialUtil.UnionArenaRank, "war");
        visitor.Tap("BattleButton");
        visitor.Await<StoryAdventureScene>();
        visitor.WaitForScreen();

        Visitor.Guide.SpotlightHideImmediately();
        Visitor.Guide.growthTutorialStarted = true;
        LookAround(visitor, TutorialUtil.End, "growth");
        visitor.Tap("MailButton");
        visitor.Await<SNSWindow>();
        if (Visitor.Guide.growthTutorialStarted || Visitor.Guide.isSpotlightDisplayed) throw new TourException("the guide does not let go");

        // He wants to put his new gear on.
        Managers.Get<SceneManager>().ChangeScene<CharaTopScene>("Gear");
        visitor.Await<CharaTopScene>();
        visitor.WaitForScreen();
        visitor.Tap("EquipButton");
        visitor.Await<CharaStatusScene>();
        visitor.Wait(1);
    }

    /// <summary>At home, at this point of his way, until the hand points somewhere.</summary>
    static void LookAround(Visitor visitor, int progress, string picture)
    {
        visitor.Game!.Server!.Developer.Progress(progress);
        MyUserData.Instance!.user.tutorialProgress = progress;
        Visitor.Guide.SpotlightHideImmediately();
        Managers.Get<SceneManager>().ChangeScene<MyPageScene>();
        visitor.Await<MyPageTopScene>();
        Listen(visitor, "the hand at home");
        visitor.Picture(picture);
    }

    static void Listen(Visitor visitor, string what) => visitor.WaitUntil(() =>
    {
        visitor.Tap(600, 90);
        visitor.Wait(0.5f);
        return Visitor.Guide.isHandDisplayed;
    }, what, 60);
}
