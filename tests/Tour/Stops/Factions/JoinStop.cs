using System.Linq;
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
        visitor.Sheet("way", 4, Enumerable.Range(0, 20), _ => visitor.Wait(0.4f));
        visitor.WaitUntil(static () => Visitor.IsReady("ReadyButton"), "the room");
        visitor.Picture("room");
    }
}
