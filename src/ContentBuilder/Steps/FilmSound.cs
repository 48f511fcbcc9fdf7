using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using Synth.Recipes;
using Sound = Synth.Sound;

namespace Halvo.ContentBuilder;

/// <summary>What is heard in a film: "sound", its second, its name, and how loud. The end fades out.</summary>
sealed class FilmSound
{
    public const int Channels = 2;
    const double Fade = 0.4;

    readonly List<(double Start, string Name, float Volume)> cues;

    public FilmSound(IEnumerable<string> lines) => cues = [.. lines.Select(Read)];

    /// <summary>Another one when any of the sounds is.</summary>
    public IEnumerable<string> Keys(Build build) => cues.Select(cue =>
        build.Assets.Find(asset => Path.GetFileName(asset.Name) == cue.Name + ".wav")?.Key ?? throw new InvalidDataException($"there is no sound {cue.Name}"));

    /// <summary>One part for each picture, channels beside one another.</summary>
    public short[][] Mix(Build build, int frames, int rate)
    {
        var whole = new Sound(Sound.Samples((double)frames / rate));
        var library = new Library(Path.Combine(build.Content, "sound"));
        foreach (var (start, name, volume) in cues)
        {
            var sound = library.Render(name).Sound;
            whole.Add(sound.Left, Sound.Samples(start), volume, 0, loop: false);
            whole.Add(sound.Right, Sound.Samples(start), 0, volume, loop: false);
        }
        var parts = new short[frames][];
        for (var i = 0; i < frames; i++)
        {
            int from = Sound.Samples((double)i / rate), to = Math.Min(whole.Length, Sound.Samples((i + 1.0) / rate));
            parts[i] = new short[(to - from) * Channels];
            for (var sample = from; sample < to; sample++)
            {
                var level = (float)Math.Min(1, (whole.Length - sample) / (Fade * Sound.Rate));
                parts[i][(sample - from) * Channels] = Whole(whole.Left[sample] * level);
                parts[i][(sample - from) * Channels + 1] = Whole(whole.Right[sample] * level);
            }
        }
        return parts;
    }

    static short Whole(float sample) => (short)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue);

    static (double, string, float) Read(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 4) throw new FormatException($"a sound is its second, its name and how loud it is: {line}");
        return (double.Parse(words[1], CultureInfo.InvariantCulture), words[2], float.Parse(words[3], CultureInfo.InvariantCulture));
    }
}
