/*
 * Random draws and shuffles, taken from the engine's Rng unless the caller passes a source.
 * Shuffle accepts an IRandom, so a seeded Random makes its order repeatable; SelectRandom takes a
 * System.Random instead.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

public static partial class MathUtil
{
    public interface IRandom
    {
        int Next(int minInclusive, int maxExclusive);
    }

    /// <summary>0 to 100, both included.</summary>
    public static int Rand100() => Rng.Range(0, 101);

    public static bool Percent(float percent) => Rng.Range(0f, 100f) < percent;

    public static void Shuffle<T>(IList<T> a, IRandom? random = null)
    {
        random ??= new EngineRandom();
        for (var i = 0; i < a.Count; i++)
        {
            // Starting at i lets an item stay in place, and positions before i are already final.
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
        // Empty gives the default and a single item comes back without a draw, so random does not
        // advance.
        return count < 2 ? collection.LastOrDefault() : collection.ElementAt(random?.Next(count) ?? Rng.Range(0, count));
    }

    /// <summary>The same numbers for the same seed, on every machine.</summary>
    public sealed class Random(int seed) : IRandom
    {
        /// <summary>
        /// Zero would stay zero through every xorshift step, so seed 0 shares the sequence of seed
        /// 1.
        /// </summary>
        uint x = seed == 0 ? 1 : (uint)seed;

        public int Next(int minInclusive, int maxExclusive)
        {
            x ^= x << 13;
            x ^= x >> 17;
            x ^= x << 5;
            // The long keeps a range wider than int from overflowing. Seed 1 first makes x 270369,
            // so Next(0, 10) gives 9.
            return (int)(minInclusive + x % ((long)maxExclusive - minInclusive));
        }
    }

    public sealed class EngineRandom : IRandom
    {
        public int Next(int minInclusive, int maxExclusive) => Rng.Range(minInclusive, maxExclusive);
    }
}
