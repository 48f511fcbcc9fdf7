using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Curves, chance and searches.</summary>
public static class MathUtil
{
    public const float PerPixelToWorldScale = 0.01f;

    /// <summary>Halves away from zero.</summary>
    public static int Round(float x) => (int)MathF.Round(x, MidpointRounding.AwayFromZero);

    public static float Fmod(float x, float y) => x - (int)(x / y) * y;

    public static bool IsPowerOf2(int x) => int.IsPow2(x);

    /// <summary>Blanks take the place of line breaks; the length stays.</summary>
    public static string RemoveNewLineCharacters(string s) => s.Replace('\n', ' ').Replace('\r', ' ');

    /// <summary>Index of the last element of an ascending array that is not above the value, or -1.</summary>
    public static int FindLargestLessEqual(int[] array, int search)
    {
        if (search < array[0]) return -1;
        var low = 0;
        var high = array.Length;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (array[middle] <= search) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>Index of the first item of an ascending list that compares equal, or <see cref="NotFound"/>.</summary>
    public static int FindFirstInSorted<Item, SearchValue>(IReadOnlyList<Item> list, SearchValue search, Func<Item, SearchValue, int> compare)
    {
        var low = 0;
        var high = list.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (compare(list[middle], search) < 0) low = middle + 1;
            else high = middle;
        }
        return low < list.Count && compare(list[low], search) == 0 ? low : NotFound;
    }

    public const int NotFound = -int.MaxValue;

    /// <summary>0 to 100, both included.</summary>
    public static int Rand100() => Rng.Range(0, 101);

    public static bool Percent(float percent) => Rng.Range(0f, 100f) < percent;

    public static void Shuffle<T>(IList<T> a, IRandom? random = null)
    {
        random ??= new EngineRandom();
        for (var i = 0; i < a.Count; i++)
        {
            var j = random.Next(i, a.Count);
            (a[i], a[j]) = (a[j], a[i]);
        }
    }

    public static void Shuffle<T>(List<T> dst, IEnumerable<T> src, IRandom? random = null)
    {
        dst.Clear();
        dst.AddRange(src);
        Shuffle(dst, random);
    }

    public static T? SelectRandom<T>(IEnumerable<T> collection, System.Random? random = null)
    {
        var count = collection.Count();
        return count < 2 ? collection.LastOrDefault() : collection.ElementAt(random?.Next(count) ?? Rng.Range(0, count));
    }

    /// <summary>The factors of a quadratic Bezier curve, for <see cref="EvaluateQuad(Vector3, Vector3, Vector3, float)"/>.</summary>
    public static void MakeQuadBezier(Vector3 begin, Vector3 end, Vector3 controlPoint, out Vector3 a2, out Vector3 a1, out Vector3 a0)
    {
        a2 = end - 2 * controlPoint + begin;
        a1 = 2 * (controlPoint - begin);
        a0 = begin;
    }

    public static void MakeQuadBezier(Vector2 begin, Vector2 end, Vector2 controlPoint, out Vector2 a2, out Vector2 a1, out Vector2 a0)
    {
        a2 = end - 2 * controlPoint + begin;
        a1 = 2 * (controlPoint - begin);
        a0 = begin;
    }

    public static Vector3 EvaluateQuad(Vector3 a2, Vector3 a1, Vector3 a0, float t) => (a2 * t + a1) * t + a0;

    public static Vector2 EvaluateQuad(Vector2 a2, Vector2 a1, Vector2 a0, float t) => (a2 * t + a1) * t + a0;

    public static Vector3 EvaluateQuadDeriv(Vector3 a2, Vector3 a1, float t) => 2 * a2 * t + a1;

    /// <summary>Nears the goal by the same share in the same time, however long the frames are.</summary>
    public static float InterpExp(float goal, float current, float deltaTime, float speed) => current + (goal - current) * Share(deltaTime, speed);

    public static Vector2 InterpExp(Vector2 goal, Vector2 current, float deltaTime, float speed) => current + (goal - current) * Share(deltaTime, speed);

    public static Vector3 InterpExp(Vector3 goal, Vector3 current, float deltaTime, float speed) => current + (goal - current) * Share(deltaTime, speed);

    static float Share(float deltaTime, float speed) => 1 - MathF.Exp(-deltaTime * speed);

    public interface IRandom
    {
        int Next(int minInclusive, int maxExclusive);
    }

    /// <summary>The same numbers for the same seed, on every machine.</summary>
    public sealed class Random(int seed) : IRandom
    {
        uint x = seed == 0 ? 1 : (uint)seed;

        public int Next(int minInclusive, int maxExclusive)
        {
            x ^= x << 13;
            x ^= x >> 17;
            x ^= x << 5;
            return (int)(minInclusive + x % ((long)maxExclusive - minInclusive));
        }
    }

    public sealed class EngineRandom : IRandom
    {
        public int Next(int minInclusive, int maxExclusive) => Rng.Range(minInclusive, maxExclusive);
    }
}
