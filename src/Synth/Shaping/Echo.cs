/*
 * Feeds the mono sum into the left line, the left line into the right, and the right back into the
 * left, so repeats come first left, then right.
 */
namespace Synth.Shaping;

/// <summary>Repeats that bounce from side to side, each duller than the last.</summary>
public sealed class Echo(double seconds, double share, double feedback = 0.35) : IStage
{
    readonly int length = Sound.Samples(seconds);
    readonly DelayLine leftLine = new(Sound.Samples(seconds)), rightLine = new(Sound.Samples(seconds));
    float leftDull, rightDull;

    public void Process(Span<float> left, Span<float> right, int position)
    {
        for (var i = 0; i < left.Length; i++)
        {
            // Both lines are read before they are written, so length - 1 means exactly length
            // samples ago.
            leftDull += (leftLine.Read(length - 1) - leftDull) * 0.4f;
            rightDull += (rightLine.Read(length - 1) - rightDull) * 0.4f;
            leftLine.Write((float)((left[i] + right[i]) / 2 * share + rightDull * feedback));
            rightLine.Write(leftDull);
            left[i] += leftDull;
            right[i] += rightDull;
        }
    }
}
