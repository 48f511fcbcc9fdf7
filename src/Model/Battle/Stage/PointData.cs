/*
 * A mutable cell with packed keys that compares by value through Equals, while == still compares
 * references.
 */
using System;

namespace Halvo.Models.Data;

/// <summary>A cell of the board: <c>x</c> the column, <c>y</c> the row.</summary>
public class PointData : IEquatable<PointData>
{
    [PackedKey(1)] public int x { get; set; }
    [PackedKey(2)] public int y { get; set; }

    public PointData()
    {
    }

    public PointData(int x, int y) => (this.x, this.y) = (x, y);

    public bool Equals(PointData? other) => other is not null && x == other.x && y == other.y;

    public override bool Equals(object? obj) => Equals(obj as PointData);

    /// <summary>
    /// Depends on settable values: a point changed while it is a key in a hash table can no longer
    /// be found there.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(x, y);

    public override string ToString() => $"({x},{y})";
}
