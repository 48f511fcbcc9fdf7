namespace Synth;

/// <summary>Two channels of samples. A mono sound holds the same array twice.</summary>
public sealed class Sound
{
    public const int Rate = 32000;

    public Sound(int length, bool mono = false)
    {
        Left = new float[length];
        Right = mono ? Left : new float[length];
    }

    public Sound(float[] samples)
    {
        Left = samples;
        Right = samples;
    }

    public float[] Left { get; }
    public float[] Right { get; }
    public int Length => Left.Length;
    public double Seconds => (double)Length / Rate;
    public bool IsMono => ReferenceEquals(Left, Right);

    public IEnumerable<float[]> Channels => IsMono ? [Left] : [Left, Right];

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public static float FromDecibels(double decibels) => (float)Math.Pow(10, decibels / 20);

    public static double ToDecibels(double level) => 20 * Math.Log10(Math.Max(level, 1e-9));

    /// <summary>Mixes a mono piece in. What reaches over the end goes on at the beginning when the sound is a loop.</summary>
    public void Add(ReadOnlySpan<float> piece, int start, float left, float right, bool loop)
    {
        while (!piece.IsEmpty)
        {
            if (start >= Length || start < 0)
            {
                if (!loop) return;
                start = (start % Length + Length) % Length;
            }
            var count = Math.Min(piece.Length, Length - start);
            AddScaled(Left.AsSpan(start, count), piece, left);
            if (!IsMono) AddScaled(Right.AsSpan(start, count), piece, right);
            piece = piece[count..];
            start += count;
        }
    }

    public void Add(Sound other, float gain)
    {
        AddScaled(Left, other.Left, gain);
        if (!IsMono) AddScaled(Right, other.Right, gain);
    }

    public void Scale(float gain)
    {
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= gain;
    }

    public Sound Cut(int length)
    {
        var result = new Sound(length, IsMono);
        Left.AsSpan(0, length).CopyTo(result.Left);
        Right.AsSpan(0, length).CopyTo(result.Right);
        return result;
    }

    /// <summary>Ends where nothing more is heard, with a fade.</summary>
    /// <param name="quiet">what counts as nothing, against the peak</param>
    public Sound Trim(float quiet, double fade)
    {
        var limit = Channels.Max(channel => channel.Max(Math.Abs)) * quiet;
        var last = Channels.Max(channel => Array.FindLastIndex(channel, value => Math.Abs(value) > limit));
        var cut = Cut(Math.Min(Length, last + Samples(fade)));
        var ending = Math.Min(Samples(fade), cut.Length);
        foreach (var channel in cut.Channels)
            for (var i = 0; i < ending; i++) channel[^(i + 1)] *= (float)i / ending;
        return cut;
    }

    static void AddScaled(Span<float> target, ReadOnlySpan<float> piece, float gain)
    {
        for (var i = 0; i < target.Length; i++) target[i] += piece[i] * gain;
    }
}
