using Halvo;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>Rubies for the leader, until a gift comes back.</summary>
public sealed class TributeStop : Stop
{
    public override string Name => "factions-tribute";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.Conceded);
        visitor.WaitUntil(() => Visitor.IsReady("TributeButton"), "the tribute");
        visitor.Wait(1.5f);
        visitor.Picture("ready");
        visitor.Hold("TributeButton", 4, () => visitor.Picture("held"));
        visitor.WaitUntil(() =>
        {
            if (Visitor.IsReady("RewardBackground")) return true;
            visitor.Hold("TributeButton", 3);
            return false;
        }, "a gift", 60);
        visitor.Wait(3);
        visitor.Picture("gift");
        if (Visitor.IsReady("homeButton")) throw new TourException("somebody can walk off while he is being thanked");
        visitor.Tap("RewardBackground");
        visitor.WaitUntil(() => Visitor.IsReady("homeButton"), "the way home");
        visitor.Wait(1);
        visitor.Look("RewardListButton", null, "list");
    }
}
