using System;

namespace Halvo.Server;

/// <summary>Pushes and pulls along the line between two fighters, as far as cells are free.</summary>
static class Shove
{
    /// <param name="steps">Away from the other one; below 0 towards it.</param>
    /// <returns>Where the way ends; the own cell when there is none.</returns>
    public static IntVector2 End(Board board, IntVector2 from, IntVector2 target, int steps)
    {
        var (dx, dy) = (target.x - from.x, target.y - from.y);
        var isSideways = Math.Abs(dx) >= Math.Abs(dy);
        // A pull ends beside who pulls, never behind.
        var most = steps < 0 ? Math.Min(-steps, isSideways ? Math.Abs(dx) : Math.Abs(dy)) : steps;
        var direction = Math.Sign(steps) * (isSideways ? Math.Sign(dx) : Math.Sign(dy));
        for (var i = 0; i < most; i++)
        {
            var next = isSideways ? new IntVector2(target.x + direction, target.y) : new IntVector2(target.x, target.y + direction);
            if (!board.IsFree(next)) break;
            target = next;
        }
        return target;
    }
}
