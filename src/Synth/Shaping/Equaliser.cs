/*
 * Runs samples through a second-order filter whose five coefficients are fixed at creation. The
 * factories differ only in the coefficients they work out from Prepare; Process then handles one
 * or two channels with the same formula. The memory carries over from call to call, so one object
 * belongs to one track, whose pieces must arrive in order.
 */
namespace Synth.Shaping;

/// <summary>One bend in the frequency response; several make an equaliser.</summary>
public sealed class Equaliser : IStage
{
    readonly double b0, b1, b2, a1, a2;
    Memory left, right;

    /// <summary>
    /// Dividing by a0 here saves a division for each sample.
    /// </summary>
    Equaliser(double b0, double b1, double b2, double a0, double a1, double a2)
        => (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    /// <summary>
    /// The gain stands in numerator and denominator, so it counts twice at the centre: 6 decibels
    /// give 1.41, and 1.41 squared is about 2.
    /// </summary>
    public static Equaliser Peak(double hertz, double decibels, double width = 1)
    {
        var (cos, alpha, gain) = Prepare(hertz, width, decibels);
        return new(1 + alpha * gain, -2 * cos, 1 - alpha * gain, 1 + alpha / gain, -2 * cos, 1 - alpha / gain);
    }

    /// <summary>
    /// The first three values add up to zero, so a constant offset is removed entirely.
    /// </summary>
    public static Equaliser LowCut(double hertz, double width = 0.707)
    {
        var (cos, alpha, _) = Prepare(hertz, width, 0);
        return new((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Equaliser HighCut(double hertz, double width = 0.707)
    {
        var (cos, alpha, _) = Prepare(hertz, width, 0);
        return new((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Equaliser HighShelf(double hertz, double decibels, double width = 0.707)
    {
        var (cos, alpha, gain) = Prepare(hertz, width, decibels);
        var root = 2 * Math.Sqrt(gain) * alpha;
        return new(
            gain * (gain + 1 + (gain - 1) * cos + root), -2 * gain * (gain - 1 + (gain + 1) * cos), gain * (gain + 1 + (gain - 1) * cos - root),
            gain + 1 - (gain - 1) * cos + root, 2 * (gain - 1 - (gain + 1) * cos), gain + 1 - (gain - 1) * cos - root);
    }

    /// <summary>
    /// The mirror of HighShelf, with the signs of the cosine terms turned. At 0 decibels both leave
    /// the sound as it is.
    /// </summary>
    public static Equaliser LowShelf(double hertz, double decibels, double width = 0.707)
    {
        var (cos, alpha, gain) = Prepare(hertz, width, decibels);
        var root = 2 * Math.Sqrt(gain) * alpha;
        return new(
            gain * (gain + 1 - (gain - 1) * cos + root), 2 * gain * (gain - 1 - (gain + 1) * cos), gain * (gain + 1 - (gain - 1) * cos - root),
            gain + 1 + (gain - 1) * cos + root, -2 * (gain - 1 + (gain + 1) * cos), gain + 1 + (gain - 1) * cos - root);
    }

    public void Process(Span<float> left, Span<float> right, int position)
    {
        // An empty right channel means mono, and the right memory is then left alone.
        if (right.IsEmpty) Run(left);
        else Run(left, right);
    }

    void Run(Span<float> samples)
    {
        var (x1, x2) = (left.First, left.Second);
        for (var i = 0; i < samples.Length; i++)
        {
            double input = samples[i];
            var output = b0 * input + x1;
            // This needs the old x2, so x2 may change only afterwards.
            x1 = b1 * input - a1 * output + x2;
            x2 = b2 * input - a2 * output;
            samples[i] = (float)output;
        }
        left = new Memory(x1, x2);
    }

    /// <summary>Each output waits for the one before; two channels at once use that time.</summary>
    void Run(Span<float> one, Span<float> other)
    {
        var (x1, x2, y1, y2) = (left.First, left.Second, right.First, right.Second);
        // A shorter second channel throws here, before any sample is changed.
        other = other[..one.Length];
        for (var i = 0; i < one.Length; i++)
        {
            double x = one[i], y = other[i];
            double first = b0 * x + x1, second = b0 * y + y1;
            x1 = b1 * x - a1 * first + x2;
            y1 = b1 * y - a1 * second + y2;
            x2 = b2 * x - a2 * first;
            y2 = b2 * y - a2 * second;
            one[i] = (float)first;
            other[i] = (float)second;
        }
        (left, right) = (new Memory(x1, x2), new Memory(y1, y2));
    }

    /// <summary>
    /// hertz must lie between 0 and half the sample rate, where the sine is positive, and width
    /// above zero. A larger width makes alpha smaller and the bend narrower.
    /// </summary>
    static (double Cos, double Alpha, double Gain) Prepare(double hertz, double width, double decibels)
    {
        var turn = 2 * Math.PI * hertz / Sound.Rate;
        return (Math.Cos(turn), Math.Sin(turn) / (2 * width), Math.Pow(10, decibels / 40));
    }

    readonly record struct Memory(double First, double Second);
}
