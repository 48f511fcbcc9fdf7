using Halvo;
using Halvo.Models.Data;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>The home while the factions fight. Whoever has not heard of it yet is told at once, and shown the way.</summary>
public sealed class HomeWarStop : Stop
{
    public override string Name => "home-war";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        visitor.Wait(7);
        visitor.Picture("known");
        MyUserData.Instance!.user.tutorialProgress = TutorialUtil.UnionOutOfPeriod;
        var guide = Visitor.Guide;
        visitor.WaitUntil(() => guide.isCharacterInstantiated, "somebody who tells of the war");
        while (!guide.isSpotlightDisplayed)
        {
            visitor.Wait(0.5f);
            visitor.Tap(568, 320);
        }
        visitor.Wait(1);
    }
}
