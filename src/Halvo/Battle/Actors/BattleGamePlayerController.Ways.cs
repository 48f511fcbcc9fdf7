using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Figures and plates are higher than a row of the board is deep, so people hide whoever stands behind them.</summary>
public sealed partial class BattleGamePlayerController
{
    /// <summary>A mouse that rests means nobody any more.</summary>
    const float PointingSeconds = 2;

    Vector2 _pointer;
    float _restingSeconds = PointingSeconds;

    void UpdatePointing(float deltaTime)
    {
        var pointer = Pointers.Position;
        _restingSeconds = pointer == _pointer ? _restingSeconds + deltaTime : 0;
        _pointer = pointer;
    }

    void UpdateWays()
    {
        var isChoosing = _logic is { autoPlayEnabled: false } logic && logic.IsInMyOrderTime() && logic.myCharacter!.IsActive();
        var nearest = isChoosing && Find(_logic!.myCharacter!.id) is { } me ? FindNearestFoe(me.viewPosition) : null;
        foreach (var player in players)
        {
            player.isInTheWay = isChoosing && !player.isKnockedOutInView && IsInTheWay(player, nearest);
            player.isInFront = !player.isKnockedOutInView && !player.isAimedAt && IsBeforeSomebody(player) && !(_restingSeconds < PointingSeconds && player.IsAt(_pointer));
            player.isCramped = IsBesideSomebody(player);
        }
    }

    /// <summary>A plate over his head lies over two rows, and that of a boss is as wide as three cells.</summary>
    bool IsBeforeSomebody(BattleGamePlayer front)
    {
        var (cell, reach) = (front.viewPosition, front.character.IsBoss() ? 1 : 0);
        foreach (var other in players)
            if (!other.isKnockedOutInView && cell.y - other.viewPosition.y is 1 or 2 && Math.Abs(other.viewPosition.x - cell.x) <= reach) return true;
        return false;
    }

    /// <summary>In the next column, in his own row or in the two over which his plate lies.</summary>
    bool IsBesideSomebody(BattleGamePlayer player)
    {
        var cell = player.viewPosition;
        foreach (var other in players)
            if (!other.isKnockedOutInView && cell.y - other.viewPosition.y is 0 or 1 or 2 && Math.Abs(other.viewPosition.x - cell.x) == 1) return true;
        return false;
    }

    /// <summary>Whoever is aimed at stays as he is, and the player's own fighter too, unless somebody would never be found behind him.</summary>
    bool IsInTheWay(BattleGamePlayer front, BattleGamePlayer? nearestFoe)
    {
        var cell = front.viewPosition;
        if (front.isAimedAt || FindByViewPosition(cell.x, cell.y - 1) is not { } behind) return false;
        return behind == nearestFoe || behind.hasToBeSeen || _logic!.IsSelf(front.character) && !_logic.IsAlly(behind.character);
    }

    /// <summary>Whoever has no cell yet is farther away than everybody else.</summary>
    public BattleGamePlayer? FindNearestFoe(IntVector2 from)
    {
        var (nearest, least) = ((BattleGamePlayer?)null, long.MaxValue);
        foreach (var player in players)
        {
            if (player.isKnockedOutInView || _logic!.IsAlly(player.character)) continue;
            var way = Math.Abs((long)player.viewPosition.x - from.x) + Math.Abs((long)player.viewPosition.y - from.y);
            if (way < least) (nearest, least) = (player, way);
        }
        return nearest;
    }
}
