/*
 * An immutable cell that compares by value, made from two numbers or from a PointData.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A cell of the battle board.</summary>
public readonly struct IntVector2(int x, int y) : IEquatable<IntVector2>
{
    public readonly int x = x;
    public readonly int y = y;

    public IntVector2(PointData p) : this(p.x, p.y)
    {
    }

    /// <summary>
    /// Copies the coordinates, so later changes to the point do not reach the cell; a null point
    /// throws.
    /// </summary>
    public static implicit operator IntVector2(PointData p) => new(p);

    public static bool operator ==(IntVector2 a, IntVector2 b) => a.Equals(b);

    public static bool operator !=(IntVector2 a, IntVector2 b) => !a.Equals(b);

    public bool Equals(IntVector2 other) => x == other.x && y == other.y;

    public override bool Equals(object? obj) => obj is IntVector2 other && Equals(other);

    /// <summary>
    /// Puts x above the low 16 bits, so (2,3) gives 131075; cells with both coordinates from 0 to
    /// 65535 never collide.
    /// </summary>
    public override int GetHashCode() => y | (x << 16);

    public override string ToString() => $"({x},{y})";
}
