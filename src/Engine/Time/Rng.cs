using System;

namespace Engine;

/// <summary>The one source of chance of the client.</summary>
public static class Rng
{
    static Random source = new();

    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>0 to 1.</summary>
    public static float Value => source.NextSingle();

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * (float)(source.Next(0x1000001) / (double)0x1000000);

    /// <summary>The upper end is excluded.</summary>
    public static int Range(int from, int to) => to <= from ? from : source.Next(from, to);
}
