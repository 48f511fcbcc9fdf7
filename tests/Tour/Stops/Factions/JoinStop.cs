using Halvo;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>From a card of the battle list into the room.</summary>
public sealed class JoinStop : Stop
{
    public override string Name => "factions-join";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.BattleList);
        visitor.Tap("JoinBattleButton");
        visitor.Tap("PartyOkButton");
        visitor.Wait(1.5f);
        visitor.Picture("versus");
        visitor.Await<BattleMatchingScene>();
        visitor.Wait(2);
        visitor.Picture("room");
    }
}
