using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The cells on which the player may put somebody: at the start of a battle, or after a fall.</summary>
public sealed class BattlePlacementRange
{
    readonly IntVector2[] _cells;

    public BattlePlacementRange(IEnumerable<IntVector2> cells, BattleLogic logic)
    {
        range = new Battle.MovingRangeStatus[logic.stageSizeX, logic.stageSizeY];
        for (var x = 0; x < logic.stageSizeX; x++)
            for (var y = 0; y < logic.stageSizeY; y++) range[x, y] = Battle.MovingRangeStatus.OutOfRange;
        _cells = [.. cells.Where(cell => cell.x >= 0 && cell.y >= 0 && cell.x < logic.stageSizeX && cell.y < logic.stageSizeY)];
    }

    /// <summary>By the cells of the board.</summary>
    public Battle.MovingRangeStatus[,] range { get; }

    /// <summary>Others may have taken some of them.</summary>
    public void Update(BattleLogic logic, BattleMyCharacter me)
    {
        foreach (var cell in _cells)
            range[cell.x, cell.y] = cell == me.position || logic.FindCharacterByPosition(cell) is { } other && !logic.IsSelf(other)
                ? Battle.MovingRangeStatus.Unmovable : Battle.MovingRangeStatus.Movable;
    }
}
