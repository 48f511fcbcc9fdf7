namespace Synth.Shaping;

/// <summary>A filter that opens with each stroke, as under a funk player's foot.</summary>
public sealed class Wah(double low, double high, double mix) : IStage
{
    Filter leftFilter = new(Pass.Band), rightFilter = new(Pass.Band);
    double level;

    public void Process(Span<float> left, Span<float> right, int position)
    {
        for (var i = 0; i < left.Length; i++)
        {
            double now = Math.Abs(left[i]) + Math.Abs(right[i]);
            level = now > level ? level + (now - level) * 0.004 : level * 0.99985;
            if (i % 16 == 0)
            {
                var hertz = low * Math.Pow(high / low, Math.Min(1, level * 1.4));
                leftFilter.Tune(hertz, 2.2);
                rightFilter.Tune(hertz, 2.2);
            }
            left[i] += (float)mix * (leftFilter.Next(left[i]) * 1.6f - left[i]);
            right[i] += (float)mix * (rightFilter.Next(right[i]) * 1.6f - right[i]);
        }
    }
}
