using Synth.Instruments;
using Synth.Shaping;
using Synth.Sources;

namespace Synth.Speech;

/// <summary>Cords, breath and tongue of a speaker while a word lasts. Nothing in it jumps: everything moves on from where it was.</summary>
sealed class Mouth(Speaker speaker, int seed)
{
    readonly Vowel resonances = new();
    readonly double[] shape = [.. Vowel.ShapeOf('n')];
    Oscillator cords = new(Wave.Saw);
    Noise air = new(seed);
    Filter teeth = new(Pass.Band);
    double voice, breath, hiss, pitch, drift, phase, force = 1;

    public void Speak(Span<float> samples, Phone phone, double wanted, double called)
    {
        var target = Vowel.ShapeOf(phone.Shape);
        for (var i = 0; i < shape.Length; i++) shape[i] += (target[i] - shape[i]) * 0.035;
        pitch = pitch == 0 ? wanted : pitch + (wanted - pitch) * 0.08;
        drift += (air.Next() * 0.35 - drift) * 0.05;
        force += (called - force) * 0.05;
        var hertz = Note.ToHertz(pitch + drift);
        // Who calls out opens the mouth wider.
        resonances.Tune(shape, speaker.Size * (0.96 + 0.06 * force));
        if (phone.Hiss.Level > 0) teeth.Tune(phone.Hiss.Hertz * speaker.Size, 1.6);
        for (var i = 0; i < samples.Length; i++)
        {
            voice += (phone.Cords - voice) * 0.008;
            breath += (phone.Breath + phone.Cords * speaker.Breath / 100 - breath) * 0.01;
            hiss += (phone.Hiss.Level - hiss) * 0.02;
            phase = (phase + hertz / 2 / Sound.Rate) % 1;
            var rough = 1 - speaker.Growl / 100 * (0.5 + 0.5 * Math.Cos(2 * Math.PI * phase));
            var noise = air.Next();
            var throat = (float)(cords.Next(hertz) * voice * rough + noise * breath * 0.5);
            samples[i] = (float)((resonances.Next(throat) + teeth.Next(noise) * hiss * 0.35) * force);
        }
    }
}
