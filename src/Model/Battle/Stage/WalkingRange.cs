using System;

namespace Halvo.Models.Data;

/// <summary>
/// Where a fighter can go with one move: every cell of its pattern that a way within the pattern leads to.
/// Its own side lets it through, the other one stops it.
/// </summary>
public static class WalkingRange
{
    /// <param name="mover">Stands where its <c>position</c> says, whatever the board shows.</param>
    /// <param name="kept">Filled again when its size fits.</param>
    /// <returns>By [x, y], the mover in the middle.</returns>
    public static Battle.MovingRangeStatus[,] Find(
        IBattleBoard board, IBattleCharacterState mover, MovingRangeData pattern, Battle.MovingRangeStatus[,]? kept = null)
    {
        var (table, from) = (pattern.table, mover.position);
        var (sizeX, sizeY) = (table.GetLength(0), table.GetLength(1));
        var range = kept is not null && kept.GetLength(0) == sizeX && kept.GetLength(1) == sizeY ? kept : new Battle.MovingRangeStatus[sizeX, sizeY];
        Array.Clear(range);
        Span<int> waiting = stackalloc int[4 * sizeX * sizeY + 1];
        var count = 0;
        waiting[count++] = Pack(from.x, from.y);
        while (count > 0)
        {
            var (x, y) = Unpack(waiting[--count]);
            var (column, row) = (x - from.x + sizeX / 2, y - from.y + sizeY / 2);
            if ((uint)column >= (uint)sizeX || (uint)row >= (uint)sizeY || range[column, row] != 0 || !table[column, row])
                continue;
            var found = board.FindCharacterByPosition(x, y) is { } other && other.id != mover.id ? other : null;
            range[column, row] = Battle.MovingRangeStatus.Unmovable;
            if (!board.IsMovable(x, y) || found is not null && found.orderSequence != mover.orderSequence)
                continue;
            if (found is null && (x, y) != (from.x, from.y))
                range[column, row] = Battle.MovingRangeStatus.Movable;
            if (x > 0)
                waiting[count++] = Pack(x - 1, y);
            if (x + 1 < board.stageSizeX)
                waiting[count++] = Pack(x + 1, y);
            if (y > 0)
                waiting[count++] = Pack(x, y - 1);
            if (y + 1 < board.stageSizeY)
                waiting[count++] = Pack(x, y + 1);
        }
        foreach (ref var status in System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref range[0, 0], range.Length))
            if (status == 0)
                status = Battle.MovingRangeStatus.OutOfRange;
        return range;
    }

    private static int Pack(int x, int y) => y | x << 16;

    private static (int X, int Y) Unpack(int cell) => (cell >> 16, cell & 0xFFFF);
}
