using Synth.Shaping;
using Synth.Sources;

namespace Synth.Instruments;

/// <summary>A string as the sum of its partials, and the plectrum's knock on the body.</summary>
public sealed class PluckedString : Instrument
{
    /// <summary>Where it is plucked, as a share of its length.</summary>
    public double Place { get; init; } = 0.15;
    /// <summary>How fast partials get weaker: 1 is bright, 2 is round.</summary>
    public double Tilt { get; init; } = 1.1;
    /// <summary>Hertz above which the finger swallows partials.</summary>
    public double Bright { get; init; } = 4000;
    /// <summary>Seconds that a low a rings.</summary>
    public double Ring { get; init; } = 3;
    /// <summary>Hertz at which a partial rings half as long.</summary>
    public double Dull { get; init; } = 1500;
    public double Stiffness { get; init; } = 0.00004;
    /// <summary>Seconds it rings on after it is let go.</summary>
    public double LetGo { get; init; } = 0.08;
    public double Knock { get; init; } = 0.2;
    public double KnockHertz { get; init; } = 1500;
    public double SlideSeconds { get; init; } = 0.07;

    public override float[] Play(Note note)
    {
        var hertz = note.Hertz;
        var ring = note.Muted ? 0.05 : Ring * Math.Pow(110 / hertz, 0.35);
        var samples = new float[Sound.Samples(Math.Min(ring, note.Seconds + LetGo * 1.6) + 0.02)];
        AddPartials(samples, note, hertz, ring);
        if (note is { Slides: true, From: { } from })
            samples = Bend.Apply(samples, time => (from - note.Pitch) * Math.Max(0, 1 - time / SlideSeconds));
        AddKnock(samples, note);
        Release(samples, note.Seconds);
        return samples;
    }

    void AddPartials(float[] samples, Note note, double hertz, double ring)
    {
        var dice = new Noise(note.Seed);
        var bright = Bright * (0.5 + 0.75 * note.Force);
        var place = Place * dice.Between(0.92, 1.08);
        var levels = new List<double>();
        for (var n = 1; n * hertz < 14000 && n <= 48; n++)
        {
            var over = n * hertz / bright;
            levels.Add(Math.Sin(Math.PI * n * place) / Math.Pow(n, Tilt) / (1 + over * over));
        }
        var scale = 0.5 * Math.Pow(note.Force, 1.3) / Math.Sqrt(levels.Sum(level => level * level));
        var drift = dice.Between(0.0002, 0.0007);
        for (var n = 1; n <= levels.Count; n++)
        {
            var partial = n * hertz * Math.Sqrt(1 + Stiffness * n * n);
            var fade = ring / (1 + Math.Pow(partial / Dull, 1.4));
            var level = levels[n - 1] * scale;
            // A string swings up and down as well as to and fro, at not quite the same speed.
            Partials.Add(samples, partial, level * 0.75, fade);
            Partials.Add(samples, partial * (1 + drift), level * 0.35, fade * 1.5);
        }
    }

    void AddKnock(float[] samples, Note note)
    {
        var level = Knock * note.Force * (note.Muted ? 1.6 : 1);
        if (level == 0) return;
        var noise = new Noise(note.Seed + 7);
        var filter = new Filter(Pass.Band);
        filter.Tune(KnockHertz, 1.2);
        var fade = Math.Exp(-1 / (0.006 * Sound.Rate));
        for (var i = 0; i < samples.Length && level > 1e-4; i++, level *= fade)
            samples[i] += filter.Next(noise.Next()) * (float)(level * Math.Min(1, i / 20.0));
    }

    void Release(float[] samples, double held)
    {
        var fade = Math.Pow(0.001, 1 / (LetGo * 1.5 * Sound.Rate));
        double level = 1;
        for (var i = Math.Max(0, Sound.Samples(held)); i < samples.Length; i++, level *= fade) samples[i] *= (float)level;
        FadeOut(samples, 0.004);
    }
}
