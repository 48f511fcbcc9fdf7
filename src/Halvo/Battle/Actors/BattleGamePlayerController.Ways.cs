namespace Halvo;

/// <summary>Figures and plates are higher than a row of the board is deep, so people hide whoever stands behind them.</summary>
public sealed partial class BattleGamePlayerController
{
    void UpdateWays()
    {
        var isChoosing = _logic is { autoPlayEnabled: false } logic && logic.IsInMyOrderTime() && logic.myCharacter!.IsActive();
        foreach (var player in players) player.isInTheWay = isChoosing && !player.isKnockedOutInView && IsInTheWay(player);
    }

    bool IsInTheWay(BattleGamePlayer front)
    {
        var cell = front.viewPosition;
        if (FindByViewPosition(cell.x, cell.y - 1) is not { } behind) return false;
        var (own, hidden) = (front.weightInView, behind.weightInView);
        // Of two who can both be aimed at, the one behind would never be found.
        return hidden > own || hidden == 1 && own == 1;
    }
}
