/*
 * Builds a note from a sine, its overtones and one noise source heard through two filters: a
 * narrow band that follows the pitch and a fixed high-pass for air. Play refreshes pitch and level
 * every eighth sample, using Approach for the way into the note and Arch for the slow rise and
 * fall of long ones.
 */
using Synth.Shaping;
using Synth.Sources;

namespace Synth.Instruments;

/// <summary>A few overtones and breath: bamboo flute, whistle, ocarina.</summary>
public sealed class Flute : Instrument
{
    /// <summary>Levels of the overtones above the fundamental.</summary>
    public double[] Overtones { get; init; } = [0.32, 0.14, 0.05, 0.02];
    public double Breath { get; init; } = 0.25;
    public double Chiff { get; init; } = 0.5;
    public Envelope Loudness { get; init; } = new(0.03, 0.3, 0.85, 0.07);
    public Vibrato Vibrato { get; init; } = new(5.4, 0.22, 0.22);
    public double Scoop { get; init; } = 0.6;

    public override double Onset => Loudness.Attack / 2;

    public override float[] Play(Note note)
    {
        var samples = new float[Sound.Samples(Loudness.Total(note.Seconds))];
        var noise = new Noise(note.Seed);
        var tube = new Filter(Pass.Band);
        var air = new Filter(Pass.High);
        air.Tune(2500);
        var size = 0.38 * Math.Pow(note.Force, 1.1);
        double phase = 0, hertz = note.Hertz, level = 0, loud = 0, sway = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Sound.Rate;
            if (i % 8 == 0)
            {
                sway = Vibrato.At(time, note.Seed);
                hertz = Note.ToHertz(note.Pitch + sway + Approach(note, time));
                // Vibrato moves the loudness along with the pitch: a sway of 0.2 semitones upwards
                // makes the note 14% louder.
                level = size * Loudness.At(time, note.Seconds) * (1 + sway * 0.7) * Arch(note, time);
                tube.Tune(hertz, 9);
            }
            // Adding up the phase keeps the wave unbroken while hertz changes, and the overtones
            // take whole multiples of it, so they stay locked to the fundamental.
            phase += 2 * Math.PI * hertz / Sound.Rate;
            // The burst of breath at the start belongs to fresh notes; tied ones get 0. With a
            // Chiff of 0.5 it lifts the first overtone by 1.75 and the breath from 0.25 to 0.75,
            // then dies away within a tenth of a second or so.
            var start = note.From is null ? Math.Exp(-time / 0.03) : 0;
            var tone = Math.Sin(phase);
            for (var n = 0; n < Overtones.Length; n++)
                tone += Math.Sin(phase * (n + 2)) * Overtones[n] * (n == 0 ? 1 + 1.5 * start * Chiff : 1);
            var hiss = noise.Next();
            var breath = tube.Next(hiss) * 1.6 + air.Next(hiss) * 0.05;
            loud += (level - loud) * 0.1;
            samples[i] = (float)(loud * (tone + breath * (Breath + Chiff * start)));
        }
        FadeOut(samples, 0.003);
        return samples;
    }

    /// <summary>Long notes grow and fade like a breath.</summary>
    static double Arch(Note note, double time) =>
        note.Seconds < 0.5 || time > note.Seconds ? 1 : 1 + 0.18 * Math.Sin(Math.PI * time / note.Seconds);

    /// <summary>
    /// Gives the distance from the written pitch in semitones, shrinking to nothing: from the
    /// former note if tied, otherwise from Scoop below. A scoop of 0.6 is down to about 0.22 after
    /// 0.025 seconds.
    /// </summary>
    double Approach(Note note, double time) => note.From is { } from
        ? (from - note.Pitch) * Math.Exp(-time / (note.Slides ? 0.05 : 0.007))
        : -Scoop * Math.Exp(-time / 0.025);
}
