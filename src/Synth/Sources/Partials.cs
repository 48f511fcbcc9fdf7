using System.Numerics;

namespace Synth.Sources;

/// <summary>One fading sine. Strings, bars, bells and skins are sums of these.</summary>
public static class Partials
{
    const double Inaudible = 1e-4;

    /// <param name="fade">seconds until it is 60 dB weaker</param>
    public static void Add(Span<float> target, double hertz, double level, double fade, double phase = 0)
    {
        if (hertz >= Sound.Rate * 0.45 || hertz <= 0 || level == 0 || fade <= 0) return;

        // Several samples at once: every lane is turned on by as many samples as there are lanes.
        var lanes = Vector<float>.Count;
        var turn = 2 * Math.PI * hertz / Sound.Rate;
        var shrink = Math.Pow(0.001, 1 / (fade * Sound.Rate));
        Span<float> sines = stackalloc float[lanes];
        Span<float> cosines = stackalloc float[lanes];
        for (var i = 0; i < lanes; i++)
        {
            var size = level * Math.Pow(shrink, i);
            sines[i] = (float)(size * Math.Sin(phase + turn * i));
            cosines[i] = (float)(size * Math.Cos(phase + turn * i));
        }
        var sine = new Vector<float>(sines);
        var cosine = new Vector<float>(cosines);
        var c = new Vector<float>((float)(Math.Pow(shrink, lanes) * Math.Cos(turn * lanes)));
        var s = new Vector<float>((float)(Math.Pow(shrink, lanes) * Math.Sin(turn * lanes)));

        var audible = Math.Log(Inaudible / Math.Abs(level)) / Math.Log(shrink);
        var end = (int)Math.Clamp(audible, 0, target.Length);
        var at = 0;
        for (; at + lanes <= end; at += lanes)
        {
            var place = target.Slice(at, lanes);
            (new Vector<float>(place) + sine).CopyTo(place);
            (sine, cosine) = (sine * c + cosine * s, cosine * c - sine * s);
        }
        for (var i = 0; at + i < end; i++) target[at + i] += sine[i];
    }
}
