using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The board of a battle, as the shared skill rules ask for it.</summary>
sealed class Board(Bout bout, StageData stage) : IBattleBoard
{
    readonly bool[,] squares = stage.GetStageSquares();

    public int stageSizeX => squares.GetLength(0);

    public int stageSizeY => squares.GetLength(1);

    public MovingRangeData? myMovingRange => null;

    public Combatant? At(IntVector2 cell)
    {
        foreach (var combatant in bout.Combatants)
            if (combatant.IsActive && combatant.X == cell.x && combatant.Y == cell.y) return combatant;
        return null;
    }

    public IBattleCharacterState? FindCharacterByPosition(int x, int y) => At(new IntVector2(x, y));

    public IReadOnlyList<IBattleCharacterState> GetActiveCharacters() => bout.Combatants.FindAll(combatant => combatant.IsActive);

    public bool IsMovable(int x, int y) => squares[x, y];

    public bool IsUsable(IntVector2 cell) =>
        (uint)cell.x < (uint)stageSizeX && (uint)cell.y < (uint)stageSizeY && squares[cell.x, cell.y];

    public bool IsFree(IntVector2 cell) => IsUsable(cell) && At(cell) == null;

    /// <summary>In steps to any of the eight neighbours.</summary>
    public static int Distance(IntVector2 a, IntVector2 b) => System.Math.Max(System.Math.Abs(a.x - b.x), System.Math.Abs(a.y - b.y));
}
