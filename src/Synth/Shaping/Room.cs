using System.Numerics;

namespace Synth.Shaping;

/// <summary>The echo of a room: sixteen delays that feed each other. Gives the echo alone.</summary>
public sealed class Room : IStage
{
    const int Count = 16;
    const double Gap = 0.008, Shortest = 0.0187, Longest = 0.0613;

    readonly DelayLine[] lines = new DelayLine[Count];
    readonly int[] lengths = new int[Count];
    readonly float[] losses = new float[Count];
    readonly float[] dull = new float[Count];
    readonly float[] heard = new float[Count];
    readonly Diffuser[] left = [new(0.0089), new(0.0131), new(0.0047), new(0.0031)];
    readonly Diffuser[] right = [new(0.0097), new(0.0121), new(0.0053), new(0.0029)];
    readonly DelayLine beforeLeft = new(Sound.Samples(Gap)), beforeRight = new(Sound.Samples(Gap));
    readonly float damping;

    /// <param name="fade">seconds until the echo is 60 dB weaker</param>
    public Room(double fade, double size = 1, double brightness = 5500)
    {
        damping = (float)Math.Exp(-2 * Math.PI * brightness / Sound.Rate);
        for (var line = 0; line < Count; line++)
        {
            // Uneven steps, so that no two walls ring together.
            var share = (line + 0.37 * (line * line % 3 - 1)) / (Count - 1);
            lengths[line] = Sound.Samples(size * Shortest * Math.Pow(Longest / Shortest, share)) | 1;
            lines[line] = new DelayLine(lengths[line]);
            losses[line] = (float)Math.Pow(0.001, lengths[line] / (fade * Sound.Rate)) / 4;
        }
    }

    public void Process(Span<float> left, Span<float> right, int position)
    {
        var gap = Sound.Samples(Gap);
        Vector<float> damping = new(this.damping);
        for (var i = 0; i < left.Length; i++)
        {
            beforeLeft.Write(left[i]);
            beforeRight.Write(right[i]);
            float fromLeft = Diffuse(this.left, beforeLeft.Read(gap)), fromRight = Diffuse(this.right, beforeRight.Read(gap));
            for (var line = 0; line < Count; line++) heard[line] = lines[line].Read(lengths[line] - 1);
            for (var line = 0; line < Count; line += Vector<float>.Count)
            {
                Vector<float> value = new(heard, line), soft = value + (new Vector<float>(dull, line) - value) * damping;
                soft.CopyTo(dull, line);
                (soft * new Vector<float>(losses, line)).CopyTo(heard, line);
            }
            (left[i], right[i]) = (0, 0);
            for (var line = 0; line < Count; line += 4)
            {
                left[i] += (dull[line] - dull[line + 2]) * 0.35f;
                right[i] += (dull[line + 1] - dull[line + 3]) * 0.35f;
            }
            Scatter(heard);
            for (var line = 0; line < Count; line += 2)
            {
                lines[line].Write(heard[line] + fromLeft);
                lines[line + 1].Write(heard[line + 1] + fromRight);
            }
        }
    }

    /// <summary>Every wall sends to every other, half of them turned over.</summary>
    static void Scatter(float[] values)
    {
        for (var half = 1; half < Count; half *= 2)
            for (var start = 0; start < Count; start += 2 * half)
                for (var i = start; i < start + half; i++)
                    (values[i], values[i + half]) = (values[i] + values[i + half], values[i] - values[i + half]);
    }

    static float Diffuse(Diffuser[] diffusers, float value)
    {
        foreach (var diffuser in diffusers) value = diffuser.Next(value);
        return value;
    }

    sealed class Diffuser(double seconds)
    {
        const float Share = 0.65f;
        readonly int length = Sound.Samples(seconds);
        readonly DelayLine line = new(Sound.Samples(seconds));

        public float Next(float input)
        {
            var old = line.Read(length - 1);
            var fresh = input + old * Share;
            line.Write(fresh);
            return old - fresh * Share;
        }
    }
}
