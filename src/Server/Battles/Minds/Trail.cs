using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>How many steps it is from every cell to the nearest goal, round holes and opponents.</summary>
sealed class Trail
{
    const int Unreachable = 100;

    readonly int[,] steps;
    readonly IReadOnlyList<IntVector2> goals;

    public Trail(Board board, Combatant who, IReadOnlyList<IntVector2> goals)
    {
        this.goals = goals;
        steps = new int[board.stageSizeX, board.stageSizeY];
        var waiting = new Queue<(IntVector2 Cell, int Steps)>();
        foreach (var goal in goals) waiting.Enqueue((goal, 1));
        while (waiting.TryDequeue(out var next))
        {
            var (cell, count) = next;
            if ((uint)cell.x >= (uint)board.stageSizeX || (uint)cell.y >= (uint)board.stageSizeY || steps[cell.x, cell.y] != 0) continue;
            var isGoal = count == 1;
            if (!isGoal && (!board.IsMovable(cell.x, cell.y) || board.At(cell) is { } other && other.Side != who.Side)) continue;
            steps[cell.x, cell.y] = count;
            foreach (var (x, y) in Neighbours) waiting.Enqueue((new IntVector2(cell.x + x, cell.y + y), count + 1));
        }
    }

    static readonly (int, int)[] Neighbours = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    public int From(IntVector2 cell)
    {
        if (steps[cell.x, cell.y] is > 0 and var count) return count - 1;
        var straight = int.MaxValue;
        foreach (var goal in goals) straight = Math.Min(straight, Math.Abs(goal.x - cell.x) + Math.Abs(goal.y - cell.y));
        return Unreachable + straight;
    }
}
