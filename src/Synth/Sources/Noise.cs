namespace Synth.Sources;

/// <summary>White noise and dice that fall the same way in every run.</summary>
public struct Noise(int seed)
{
    uint state = Scramble((uint)seed);

    /// <summary>-1 to 1</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2147483648f;
    }

    public double Between(double low, double high) => low + (high - low) * (Next() + 1) / 2;

    static uint Scramble(uint seed)
    {
        seed = (seed ^ 61) ^ (seed >> 16);
        seed *= 9;
        seed ^= seed >> 4;
        seed *= 0x27d4eb2d;
        seed ^= seed >> 15;
        return seed == 0 ? 1 : seed;
    }
}
