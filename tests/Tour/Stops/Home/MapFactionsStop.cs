using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>The town as members of the other factions see it, the last one during a war.</summary>
public sealed class MapFactionsStop : Stop
{
    public override string Name => "map-factions";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.SetClock(Moment.War);
        visitor.SignUp();
        visitor.EnterHome();
        visitor.Sheet("", 2, Enumerable.Range(2, 4), faction =>
        {
            visitor.Change<StoryTopScene>();
            visitor.Wait(0.5f);
            MyUserData.Instance!.user.factionId = faction;
            visitor.Change<MyPageMapScene>();
            visitor.WaitUntil(() => Visitor.IsReady("MapRow5"), "the buttons of the map");
            visitor.Wait(2);
        });
    }
}
