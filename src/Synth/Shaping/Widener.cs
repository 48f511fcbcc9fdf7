namespace Synth.Shaping;

/// <summary>Makes what differs between left and right louder. Deep notes stay in the middle, and so does all that one speaker alone would play.</summary>
public sealed class Widener(double gain) : IStage
{
    const double Deep = 220;

    readonly Equaliser high = Equaliser.LowCut(Deep);
    float[] sides = [];

    public void Process(Span<float> left, Span<float> right, int position)
    {
        if (sides.Length < left.Length) sides = new float[left.Length];
        for (var i = 0; i < left.Length; i++) sides[i] = (left[i] - right[i]) / 2;
        high.Process(sides.AsSpan(0, left.Length), [], position);
        for (var i = 0; i < left.Length; i++)
        {
            var more = sides[i] * (float)(gain - 1);
            left[i] += more;
            right[i] -= more;
        }
    }
}
