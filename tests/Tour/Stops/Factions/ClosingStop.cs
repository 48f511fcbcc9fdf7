using System.Linq;
using Ardun.Util;
using Engine;
using Halvo;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Somebody looks at the map until the next day has changed it.</summary>
public sealed class ClosingStop : Stop
{
    public override string Name => "factions-closing";

    static string Phase => World.FindAll<Text>().First(static text => text.Object.Name == "seasonText" && text.Object.ActiveInHierarchy).Value;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.Vote, FactionTopScene.DisplayView.Map);
        GameClock.Start(visitor);
        visitor.WaitUntil(static () => World.Find<FactionMapTopScene>() != null && Visitor.IsSeen("seasonText"), "the map", 40);
        visitor.Wait(2);
        var phase = Phase;
        visitor.Game!.Server!.Developer.MoveClock(DateTimeUtil.Now.Date.AddDays(1).AddSeconds(2) - DateTimeUtil.Now);
        GameClock.Tell(visitor);
        visitor.WaitUntil(() => Phase != phase, "the next day on the map");
        visitor.Wait(2);
        visitor.Picture("map");
    }
}
