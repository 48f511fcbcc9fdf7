using System;

namespace Engine;

/// <summary>Turns the whole mix down for a moment where it would be louder than full. Looks ahead, so it is down in time.</summary>
sealed class Limiter
{
    /// <summary>Samples by which the sound is late.</summary>
    public const int Delay = 64;

    const float Full = 0.97f;
    const float Recovery = 1 / 4000f;

    readonly float[] line = new float[Delay * 2];
    int place;
    int hold;
    float gain = 1;
    float target = 1;
    float slope;

    public void Run(Span<float> samples)
    {
        for (var i = 0; i < samples.Length; i += 2)
        {
            float left = samples[i], right = samples[i + 1], peak = Math.Max(Math.Abs(left), Math.Abs(right));
            if (peak * target > Full)
            {
                target = Full / peak;
                slope = Math.Max(slope, (gain - target) / Delay);
                hold = Delay;
            }
            else if (peak * target > Full * 0.98f) hold = Delay;
            if (gain > target) gain = Math.Max(gain - slope, target);
            else if (hold > 0) hold--;
            else if (gain < 1) (gain, target, slope) = (Math.Min(gain + Recovery, 1), Math.Min(gain + Recovery, 1), 0);
            samples[i] = Math.Clamp(line[place] * gain, -1, 1);
            samples[i + 1] = Math.Clamp(line[place + 1] * gain, -1, 1);
            (line[place], line[place + 1]) = (left, right);
            place = (place + 2) % line.Length;
        }
    }
}
