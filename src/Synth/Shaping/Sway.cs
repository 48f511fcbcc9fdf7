namespace Synth.Shaping;

/// <summary>Two short delays that sway against each other: chorus, or the turning horn of an organ cabinet.</summary>
public sealed class Sway(double hertz, double depth, double mix, double tremolo = 0) : IStage
{
    const double Middle = 0.007;
    readonly DelayLine leftLine = new(Sound.Samples(0.02)), rightLine = new(Sound.Samples(0.02));

    public void Process(Span<float> left, Span<float> right, int position)
    {
        for (var i = 0; i < left.Length; i++)
        {
            var angle = 2 * Math.PI * hertz * (position + i) / Sound.Rate;
            double sine = Math.Sin(angle), cosine = Math.Cos(angle);
            leftLine.Write(left[i]);
            rightLine.Write(right[i]);
            double fromLeft = leftLine.Read((Middle + depth * sine) * Sound.Rate);
            double fromRight = rightLine.Read((Middle + depth * cosine) * Sound.Rate);
            left[i] = (float)((left[i] * (1 - mix) + fromLeft * mix) * (1 + tremolo * cosine));
            right[i] = (float)((right[i] * (1 - mix) + fromRight * mix) * (1 - tremolo * cosine));
        }
    }
}
