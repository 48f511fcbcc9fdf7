using Synth.Shaping;
using Synth.Sources;

namespace Synth.Instruments;

/// <summary>Bars, tongues and glasses: a few partials and the knock of the mallet.</summary>
public sealed class StruckBar : Instrument
{
    /// <summary>Each partial's pitch, level and length against the first one.</summary>
    public required (double Pitch, double Level, double Length)[] Partials { get; init; }
    /// <summary>Seconds that the a of a tuning fork rings.</summary>
    public double Ring { get; init; } = 1.5;
    public double Knock { get; init; } = 0.1;
    public double KnockHertz { get; init; } = 2500;
    /// <summary>Seconds it rings on after it is let go; none: it rings out.</summary>
    public double? LetGo { get; init; }

    public override float[] Play(Note note)
    {
        var ring = Ring * Math.Pow(440 / note.Hertz, 0.5);
        var length = LetGo is { } after ? Math.Min(ring, note.Seconds + after) : ring;
        var samples = new float[Sound.Samples(length + 0.01)];
        var dice = new Noise(note.Seed);
        var hardness = 0.4 + 0.85 * note.Force;
        var size = 0.45 * Math.Pow(note.Force, 1.2);
        for (var i = 0; i < Partials.Length; i++)
        {
            var (pitch, level, share) = Partials[i];
            var hertz = note.Hertz * pitch * (1 + dice.Next() * 0.0004);
            Sources.Partials.Add(samples, hertz, size * level * Math.Pow(hardness, i), ring * share);
        }
        AddKnock(samples, note, dice);
        FadeOut(samples, LetGo is null ? 0.01 : Math.Min(LetGo.Value, length));
        return samples;
    }

    void AddKnock(float[] samples, Note note, Noise noise)
    {
        var filter = new Filter(Pass.Band);
        filter.Tune(KnockHertz, 1);
        var level = Knock * note.Force;
        var fade = Math.Exp(-1 / (0.004 * Sound.Rate));
        for (var i = 0; i < samples.Length && level > 1e-4; i++, level *= fade)
            samples[i] += filter.Next(noise.Next()) * (float)(level * Math.Min(1, i / 12.0));
    }
}
