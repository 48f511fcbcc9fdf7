using System.Linq;
using Halvo;

namespace Tour.Stops.Rooms;

/// <summary>The room of a faction battle with computer players, up to the battle.</summary>
public sealed class FactionRoomStop : Stop
{
    public override string Name => "rooms";

    public override void Run(Visitor visitor)
    {
        visitor.JoinFactionRoom();
        visitor.Wait(2);
        visitor.Picture("alone");
        visitor.Sheet("filling", 3, Enumerable.Range(0, 9), _ => visitor.Wait(1.3f));
        visitor.Tap("ReadyButton");
        visitor.Sheet("ready", 3, Enumerable.Range(0, 12), _ => visitor.Wait(0.9f));
        visitor.WaitUntil(static () => BattleScene.instance != null, "the battle", 60);
    }
}
