using System;
using System.Collections.Generic;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where the cells of the board lie in the battle scene.</summary>
public static class BattleUtil
{
    /// <summary>Stands for "no cell" in x and in y.</summary>
    public const int UnsetCell = -int.MaxValue;

    public const float scaleX = 1.62f;
    public const float scaleY = 1.26f;
    public static readonly Vector3 origin = new(100, 0, 100);

    /// <summary>Columns are mirrored, so that the own side of an online battle always stands on the left.
    /// Records keep the server's cells.</summary>
    public static bool isXInverted { get; set; }

    /// <summary>Gives the width of the running battle's stage; absent outside a battle.</summary>
    public static Func<int>? StageSizeX { get; set; }

    public static int GetStageSizeX() => StageSizeX?.Invoke() ?? 0;

    public static Vector3 ToWorldPosition(float stageX, float stageY) => new(ToWorldX(stageX), 0, ToWorldZ(stageY));

    public static float ToWorldX(float stageX) => origin.X + scaleX * Mirror(stageX);

    public static float ToWorldZ(float stageY) => origin.Z - scaleY * stageY;

    public static float ToStageXFloat(float worldX) => Mirror((worldX - origin.X) / scaleX);

    public static float ToStageYFloat(float worldZ) => (origin.Z - worldZ) / scaleY;

    public static int ToStageX(Vector3 world) => (int)MathF.Round(ToStageXFloat(world.X));

    public static int ToStageY(Vector3 world) => (int)MathF.Round(ToStageYFloat(world.Z));

    /// <summary>A point some cells away from another, along the facing.</summary>
    public static Vector3 GetRelativePosition(Vector3 from, bool isOrientToLeft, float deltaX, float deltaY) =>
        new(from.X + (isOrientToLeft ? -deltaX : deltaX) * scaleX, 0, from.Z + deltaY * scaleY);

    public static int MakeCellId(int x, int y) => x * 10000 | y;

    public static int MakeCellId(PointData cell) => MakeCellId(cell.x, cell.y);

    public static int MakeCellId(IntVector2 cell) => MakeCellId(cell.x, cell.y);

    /// <summary>Turns a list of rows into a table by [x, y] as wide as the first row; null without cells.</summary>
    public static T[,]? ConvertRangeTo2dArray<T>(List<List<T>>? rows)
    {
        if (rows is not { Count: > 0 } || rows[0].Count == 0)
            return null;
        var table = new T[rows[0].Count, rows.Count];
        for (var y = 0; y < rows.Count; y++)
            for (var x = 0; x < Math.Min(rows[0].Count, rows[y].Count); x++)
                table[x, y] = rows[y][x];
        return table;
    }

    private static float Mirror(float x) => isXInverted ? GetStageSizeX() - 1 - x : x;
}
