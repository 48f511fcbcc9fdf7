using System.Linq;

namespace Tour.Stops.Battle;

/// <summary>A quest from the tap that begins it to the first command.</summary>
public sealed class BattleStop : Stop
{
    public override string Name => "battle";

    public override void Run(Visitor visitor)
    {
        var battle = visitor.StartQuest(201);
        visitor.Wait(0.5f);
        visitor.Picture("loading");
        visitor.WaitUntil(() => battle.proceedManager is { gameMaster.running: true }, "the board");
        visitor.PassOpening();
        visitor.Sheet("", 3, Enumerable.Range(0, 9), _ => visitor.Wait(0.8f));
    }
}
