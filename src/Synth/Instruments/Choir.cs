/*
 * Adds up several singers, each a saw wave with breath noise sent through a Vowel, in one shared
 * buffer. Play calls Sing once per singer, and only then applies the loudness envelope and the
 * final fade to the sum.
 */
using Synth.Sources;

namespace Synth.Instruments;

/// <summary>Several singers on one vowel, or from one vowel to another.</summary>
public sealed class Choir : Instrument
{
    public string Vowels { get; init; } = "oa";
    public int Singers { get; init; } = 4;
    public double Size { get; init; } = 1;
    public double Breath { get; init; } = 0.08;
    public Envelope Loudness { get; init; } = new(0.14, 0.4, 0.85, 0.3);

    public override double Onset => Loudness.Attack / 2;

    public override float[] Play(Note note)
    {
        var samples = new float[Sound.Samples(Loudness.Total(note.Seconds))];
        // Multiplying by 16 keeps the seeds of neighbouring notes apart for up to 16 singers, so
        // that each has a detuning, vibrato and breath of its own.
        for (var singer = 0; singer < Singers; singer++) Sing(samples, note, note.Seed * 16 + singer);
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= (float)(Loudness.At((double)i / Sound.Rate, note.Seconds) * note.Force / Math.Sqrt(Singers));
        FadeOut(samples, 0.004);
        return samples;
    }

    void Sing(float[] samples, Note note, int seed)
    {
        var dice = new Noise(seed);
        var cords = new Oscillator(Wave.Saw, dice.Between(0, 1));
        var mouth = new Vowel();
        var vibrato = new Vibrato(dice.Between(4.8, 5.9), dice.Between(0.1, 0.22), dice.Between(0.1, 0.4));
        double off = dice.Between(-0.09, 0.09), size = Size * dice.Between(0.95, 1.05), hertz = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Sound.Rate;
            if (i % 16 == 0)
            {
                hertz = Note.ToHertz(note.Pitch + off + vibrato.At(time, seed) - 0.5 * Math.Exp(-time / 0.06));
                // Glides from the first letter to the last within 0.35 seconds; a single letter
                // stays put, and an empty string throws.
                mouth.Tune(Vowels[0], Vowels[^1], Math.Clamp(time / 0.35, 0, 1), size);
            }
            // Adds instead of assigning, since the earlier singers are already in the buffer.
            samples[i] += mouth.Next(cords.Next(hertz) + dice.Next() * (float)Breath) * 0.6f;
        }
    }
}
