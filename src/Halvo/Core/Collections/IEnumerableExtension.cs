using System.Collections.Generic;

namespace Halvo.Extensions;

public static class IEnumerableExtension
{
    /// <summary>Each element with its place, counted from 0. Nothing is read before it is asked for.</summary>
    public static IEnumerable<ValueWithIndex<T>> WithIndex<T>(this IEnumerable<T> self)
    {
        var index = 0;
        foreach (var value in self) yield return new ValueWithIndex<T>(index++, value);
    }

    public readonly record struct ValueWithIndex<T>(int index, T value);
}
