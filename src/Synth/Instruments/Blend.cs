/*
 * Builds a note from several detuned oscillators plus breath noise, sent through two low-pass
 * filters in series. Play asks Gather once for the voices, then works out pitch, loudness and
 * filter cutoff every eighth sample with the help of Off, Growing and Falling, while oscillators
 * and filters run on each sample. Random choices come from the note's seed, and Gather draws
 * before the breath does, so an added draw changes all that follows.
 */
using Synth.Shaping;
using Synth.Sources;

namespace Synth.Instruments;

/// <summary>Rich waves through a filter that opens and closes with the note: brass, bowed strings, reeds, synthesisers.</summary>
public sealed class Blend : Instrument
{
    public Wave Wave { get; init; } = Wave.Saw;
    public double Width { get; init; } = 0.5;
    public int Voices { get; init; } = 2;
    /// <summary>Semitones between the outermost voices.</summary>
    public double Spread { get; init; } = 0.12;
    public Envelope Loudness { get; init; } = new(0.02, 0.2, 0.8, 0.08);
    public Envelope Opening { get; init; } = new(0.03, 0.2, 0.6, 0.1);
    /// <summary>Hertz of the closed and the open filter.</summary>
    public (double Closed, double Open) Colour { get; init; } = (400, 3000);
    public double Resonance { get; init; } = 0.7;
    /// <summary>Semitones below the pitch at which a note begins.</summary>
    public double Scoop { get; init; }
    public Vibrato Vibrato { get; init; } = new(5.2, 0.12, 0.3);
    public double Breath { get; init; }
    /// <summary>How far a long note draws back after its start, to grow again.</summary>
    public double Swell { get; init; }

    public override double Onset => Loudness.Attack / 2;

    public override float[] Play(Note note)
    {
        var samples = new float[Sound.Samples(Loudness.Total(note.Seconds))];
        var dice = new Noise(note.Seed);
        var (voices, offsets, levels) = Gather(dice);
        var first = new Filter(Pass.Low);
        var second = new Filter(Pass.Low);
        var scale = 0.4 * Math.Pow(note.Force, 1.2);
        double hertz = note.Hertz, level = 0, loud = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Sound.Rate;
            if (i % 8 == 0)
            {
                hertz = Note.ToHertz(note.Pitch + Off(note, time));
                level = Loudness.At(time, note.Seconds) * scale * Falling(note, time) * Growing(note, time);
                // Tied notes go on with an open sound.
                var open = Opening.At(note.From is null ? time : time + Opening.Attack, note.Seconds) * (0.35 + 0.85 * note.Force) * Growing(note, time);
                // The opening moves the cutoff by ratio, not by hertz: with 400 and 3000, an
                // opening of 0 gives 400, 0.5 about 1095 and 1 gives 3000. The share of the pitch
                // added to it keeps high notes from being muffled.
                var cut = hertz * 0.8 + Colour.Closed * Math.Pow(Colour.Open / Colour.Closed, open);
                first.Tune(cut, Resonance);
                second.Tune(cut * 1.4, 0.6);
            }
            var sum = Breath == 0 ? 0 : dice.Next() * (float)Breath;
            for (var v = 0; v < Voices; v++) sum += voices[v].Next(hertz * offsets[v]) * levels[v];
            // Closes a tenth of the gap per sample, which smooths the steps that level makes every
            // eighth sample.
            loud += (level - loud) * 0.1;
            samples[i] = second.Next(first.Next(sum)) * (float)loud;
        }
        FadeOut(samples, 0.003);
        return samples;
    }

    /// <summary>One voice leads in tune, the others lie around it. They start together, or they could cancel each other.</summary>
    (Oscillator[] Voices, double[] Offsets, float[] Levels) Gather(Noise dice)
    {
        var voices = new Oscillator[Voices];
        var offsets = new double[Voices];
        var levels = new float[Voices];
        double start = dice.Between(0, 1), others = Voices > 3 ? 0.8 : 0.45;
        // Dividing by the root of the summed squares keeps the power even for any number of
        // voices: two voices get about 0.91 and 0.41.
        var sum = Math.Sqrt(1 + (Voices - 1) * others * others);
        for (var v = 0; v < Voices; v++)
        {
            voices[v] = new Oscillator(Wave, (start + dice.Between(0, Voices > 3 ? 1 : 0.15)) % 1, Width);
            // The integer division pairs the voices: five of them lie at 0, -0.25, 0.25, -0.5 and
            // 0.5 of Spread. Math.Max keeps a single voice from dividing by zero.
            var side = (v % 2 == 0 ? 0.5 : -0.5) * ((v + 1) / 2) / Math.Max(1, Voices / 2);
            offsets[v] = Math.Pow(2, Spread * side * dice.Between(0.85, 1.15) / 12);
            levels[v] = (float)((v == 0 ? 1 : others) / sum);
        }
        return (voices, offsets, levels);
    }

    double Off(Note note, double time)
    {
        var off = Vibrato.At(time, note.Seed);
        // A tied note starts at the former pitch and closes in: coming from 4 semitones below, a
        // slide is still about 1.5 below after 0.05 seconds.
        if (note.From is { } from) off += (from - note.Pitch) * Math.Exp(-time / (note.Slides ? 0.05 : 0.008));
        else off -= Scoop * Math.Exp(-time / 0.022);
        // The drop begins after 35% of the note and reaches about 4.7 semitones at its end.
        if (note.Falls) off -= 9 * Math.Pow(Math.Max(0, time / note.Seconds - 0.35), 1.5);
        return off;
    }

    double Growing(Note note, double time)
    {
        var share = time / note.Seconds;
        // The dip is deepest at a sixth of the note, where a Swell of 0.3 leaves 0.75, and is gone
        // by the end.
        return note.Seconds < 0.7 || share > 1 ? 1 : 1 - Swell * (1 - share) * Math.Min(1, share * 6);
    }

    static double Falling(Note note, double time) => note.Falls ? Math.Clamp(1.45 - time / note.Seconds, 0, 1) : 1;
}
