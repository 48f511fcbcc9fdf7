using Synth.Instruments;
using Synth.Sources;

namespace Synth.Drums;

/// <summary>A few people who call out together. The pitch rises to the call and falls off.</summary>
public sealed class Shout(string vowels, double pitch, int people) : ILayer
{
    public double Seconds { get; init; } = 0.28;
    public double Level { get; init; } = 0.8;
    public double Size { get; init; } = 1.08;

    public double Length => Seconds + 0.06;

    public void Add(float[] samples, double force, int seed)
    {
        for (var person = 0; person < people; person++) Call(samples, force, seed * 32 + person);
    }

    void Call(float[] samples, double force, int seed)
    {
        var dice = new Noise(seed);
        var cords = new Oscillator(Wave.Saw, dice.Between(0, 1));
        var mouth = new Vowel();
        double own = pitch + dice.Between(-3, 3), size = Size * dice.Between(0.92, 1.12);
        double length = Seconds * dice.Between(0.85, 1.1), hertz = 0;
        var start = Sound.Samples(dice.Between(0, 0.025));
        for (var i = 0; start + i < samples.Length; i++)
        {
            var share = i / (length * Sound.Rate);
            if (share >= 1) break;
            if (i % 16 == 0)
            {
                hertz = Note.ToHertz(own + 4 * Math.Sin(Math.PI * Math.Min(1, share * 1.15)) - 5 * share * share);
                mouth.Tune(vowels[0], vowels[^1], share, size);
            }
            // It begins as breath and becomes voice.
            var voice = Math.Clamp(share * 9 - 0.35, 0, 1);
            var shape = Math.Min(1, share * 14) * Math.Pow(1 - share, 0.7);
            var source = cords.Next(hertz) * (float)voice + dice.Next() * (float)(0.65 - 0.45 * voice);
            samples[start + i] += mouth.Next(source) * (float)(shape * Level * force / Math.Sqrt(people));
        }
    }
}
