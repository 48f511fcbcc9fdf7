using System;
using System.Linq;
using Halvo;
using Tour.Stops.Rooms;

namespace Tour.Stops.Battle;

/// <summary>A whole battle of the factions by taps alone, from the room to the way home.</summary>
public sealed class OnlineStop : Stop
{
    public override string Name => "battle-online";

    public override void Run(Visitor visitor)
    {
        visitor.JoinFactionRoom();
        visitor.Wait(2);
        visitor.Tap("ReadyButton");
        visitor.WaitUntil(static () => global::Engine.World.Find<BattleControlPlayerWindow>() != null, "x", 60);
        visitor.Sheet("f", 4, Enumerable.Range(0, 24), _ => visitor.Host.Step(0.005f));
        visitor.Sheet("way", 4, Enumerable.Range(0, 32), _ => visitor.Wait(0.05f));
        visitor.WaitUntil(static () => BattleScene.instance != null, "the battle", 60);
        visitor.Sheet("opening", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.7f));
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 40);
        new Thumb(visitor).Play(Console.WriteLine, 400);
        visitor.Sheet("end", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.7f));
        visitor.LeaveBattle();
    }
}
