using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Model;

public sealed class LineOfSightTests
{
    static readonly (int X, int Y)[] board = [.. Enumerable.Range(0, 81).Select(i => (i % 9, i / 9))];

    [Fact]
    public void CellsBetweenAreThoseWhoseInsideTheLineCrosses()
    {
        foreach (var from in board)
            foreach (var to in board)
                Assert.Equal(board.Where(cell => cell != from && cell != to && Crosses(from, to, cell)), Between(from, to).OrderBy(cell => cell.Y).ThenBy(cell => cell.X));
    }

    [Fact]
    public void TheyComeFromTheNearToTheFar()
    {
        Assert.Equal([(1, 0), (2, 1), (1, 1), (2, 2)], Between((0, 0), (3, 2)));
        Assert.Equal([(0, -1), (0, -2)], Between((0, 0), (0, -3)));
    }

    static IEnumerable<(int X, int Y)> Between((int X, int Y) from, (int X, int Y) to)
    {
        var cells = new List<IntVector2>();
        SkillData.GetBlockingCells(cells, from.X, from.Y, to.X, to.Y);
        return cells.Select(cell => (cell.x, cell.y));
    }

    /// <summary>In half cells: the line from centre to centre has corners of the cell on both sides, and passes its rows and columns.</summary>
    static bool Crosses((int X, int Y) from, (int X, int Y) to, (int X, int Y) cell)
    {
        var sides = new[] { (-1, -1), (-1, 1), (1, -1), (1, 1) }.Select(corner =>
            (to.X - from.X) * (2 * (cell.Y - from.Y) + corner.Item2) - (to.Y - from.Y) * (2 * (cell.X - from.X) + corner.Item1)).ToArray();
        return sides.Min() < 0 && sides.Max() > 0 && IsWithin(from.X, to.X, cell.X) && IsWithin(from.Y, to.Y, cell.Y);
    }

    static bool IsWithin(int from, int to, int value) => Math.Min(from, to) <= value && value <= Math.Max(from, to);
}
