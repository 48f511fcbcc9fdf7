/*
 * Supplies the arithmetic that lets one generic tween move numbers, vectors, colours and
 * rotations. TweenMath.Of builds the record for a type, and the generic Own field keeps it, so the
 * type tests run once per T and not on each step.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>How values of a type are mixed, added and brought to whole units.</summary>
internal sealed record TweenMath<T>(Func<T, T, double, T> Mix, Func<T, T, T> Add, Func<T, T> Snap)
{
    /// <summary>
    /// The cast holds because Of returns a record built for the very type it was asked about; for
    /// other types the throw in Of surfaces when Own is first used.
    /// </summary>
    public static readonly TweenMath<T> Own = (TweenMath<T>)TweenMath.Of(typeof(T));
}

internal static class TweenMath
{
    /// <summary>
    /// Must list the same types as Of, which throws for the rest.
    /// </summary>
    public static bool Knows(Type type) =>
        type == typeof(float) || type == typeof(double) || type == typeof(int) || type == typeof(long) || type == typeof(Vector2)
        || type == typeof(Vector3) || type == typeof(Color) || type == typeof(Quaternion);

    public static object Of(Type type)
    {
        if (type == typeof(float)) return new TweenMath<float>(static (a, b, t) => (float)(a + (b - a) * t), static (a, b) => a + b, MathF.Round);
        if (type == typeof(double)) return new TweenMath<double>(static (a, b, t) => a + (b - a) * t, static (a, b) => a + b, Math.Round);
        // Widening to double before subtracting keeps far-apart ends from overflowing int. The
        // cast cuts: from 0 to 10 at 0.37 gives 3.7, so 3.
        if (type == typeof(int)) return new TweenMath<int>(static (a, b, t) => (int)(a + ((double)b - a) * t), static (a, b) => a + b, static v => v);
        if (type == typeof(long)) return new TweenMath<long>(static (a, b, t) => (long)(a + ((double)b - a) * t), static (a, b) => a + b, static v => v);
        if (type == typeof(Vector2)) return new TweenMath<Vector2>(static (a, b, t) => a + (b - a) * (float)t, static (a, b) => a + b, static v => new Vector2(MathF.Round(v.X), MathF.Round(v.Y)));
        if (type == typeof(Vector3)) return new TweenMath<Vector3>(static (a, b, t) => a + (b - a) * (float)t, static (a, b) => a + b, static v => new Vector3(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z)));
        if (type == typeof(Color)) return new TweenMath<Color>(static (a, b, t) => a + (b - a) * (float)t, static (a, b) => a + b, static v => v);
        if (type == typeof(Quaternion)) return new TweenMath<Quaternion>(static (a, b, t) => Quaternion.Slerp(a, b, (float)t), static (a, b) => a * b, static v => v);
        throw new NotSupportedException($"Values of type {type.Name} cannot be tweened.");
    }
}
