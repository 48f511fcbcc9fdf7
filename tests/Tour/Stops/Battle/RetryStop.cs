using Engine;
using Halvo;

namespace Tour.Stops.Battle;

/// <summary>Out of the pause a quest begins anew, and the game's clock runs again.</summary>
public sealed class RetryStop : Stop
{
    public override string Name => "battle-retry";

    public override void Run(Visitor visitor)
    {
        visitor.StartQuest(201);
        visitor.WaitUntil(() => Thumb.Battle != null, "the board");
        visitor.PassOpening();
        visitor.WaitUntil(() => Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime(), "the player's order", 40);
        visitor.Wait(1);
        var before = BattleScene.instance;
        visitor.Tap(1117, 612);
        visitor.WaitUntil(() => Visitor.IsReady("RetryButton"), "the pause");
        visitor.Picture("pause");
        visitor.Tap("RetryButton");
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => BattleScene.instance is { } battle && battle != before, "the new battle", 60);
        visitor.PassOpening();
        visitor.WaitUntil(() => Time.Scale == 1 && Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime(), "the new beginning", 40);
    }
}
