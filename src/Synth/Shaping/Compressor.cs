/*
 * Follows the mean power of both channels and turns both down by the same gain, so that the stereo
 * image stays in place.
 */
namespace Synth.Shaping;

/// <summary>Evens out loud and soft, both channels together.</summary>
public sealed class Compressor(double threshold, double ratio, double attack, double release) : IStage
{
    readonly double rise = Math.Exp(-1 / (attack * Sound.Rate));
    readonly double fall = Math.Exp(-1 / (release * Sound.Rate));
    double power;
    float gain = 1;

    public void Process(Span<float> left, Span<float> right, int position)
    {
        for (var i = 0; i < left.Length; i++)
        {
            double now = (left[i] * left[i] + right[i] * right[i]) / 2;
            power = now + (power - now) * (now > power ? rise : fall);
            // The logarithm is costly, so the gain is renewed every eighth sample only.
            if (i % 8 == 0)
            {
                var over = 10 * Math.Log10(power + 1e-12) - threshold;
                // At 8 decibels over and a ratio of 4 the gain is -6, leaving 2.
                gain = over <= 0 ? 1 : Sound.FromDecibels(-over * (1 - 1 / ratio));
            }
            left[i] *= gain;
            right[i] *= gain;
        }
    }
}
