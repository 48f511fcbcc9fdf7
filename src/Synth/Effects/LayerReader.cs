using System.Globalization;
using Synth.Drums;
using Synth.Instruments;
using Synth.Music;
using Synth.Recipes;
using Synth.Shaping;
using Synth.Sources;

namespace Synth.Effects;

/// <summary>Reads a line such as "tone sine pitch 300>900 fade 120" or "shamisen d5 a5 every 60". Times in milliseconds.</summary>
public sealed class LayerReader
{
    readonly Block block;
    readonly List<string> plain = [];
    readonly Dictionary<string, string> settings = [];

    static readonly string[] Known =
        ["at", "level", "times", "every", "rise", "swell", "force", "length", "pitch", "attack", "hold", "fade", "width", "wobble", "metal"];

    public LayerReader(Block block)
    {
        this.block = block;
        var words = block.Words;
        for (var i = 0; i < words.Length; i++)
        {
            if (!Known.Contains(words[i])) plain.Add(words[i]);
            else if (i + 1 < words.Length) settings[words[i]] = words[++i];
            else throw block.Error($"'{words[i]}' needs a value");
        }
    }

    public Layer Read()
    {
        var layer = block.Word switch
        {
            "tone" => ReadSweep(Enum.TryParse(First(), true, out Wave wave) ? wave : throw block.Error($"there is no wave '{First()}'")),
            "noise" => ReadSweep(null),
            _ when Kit.Find(block.Word) is { } drum => new Layer((_, seed) => drum.Play(Number("force", 0.8), seed)),
            _ when Orchestra.Find(block.Word) is { } instrument => ReadNotes(instrument),
            _ => throw block.Error($"'{block.Word}' is neither a layer, a drum nor an instrument"),
        };
        return layer with
        {
            At = Milliseconds("at", 0),
            Level = Number("level", 0),
            Times = settings.ContainsKey("times") ? (int)Number("times", 1) : layer.Times,
            Every = Milliseconds("every", 0),
            Rise = Number("rise", 0),
            Swell = Number("swell", 0),
        };
    }

    Layer ReadSweep(Wave? wave)
    {
        double attack = Milliseconds("attack", 2), hold = Milliseconds("hold", 0), fade = Milliseconds("fade", 100);
        var pitch = settings.GetValueOrDefault("pitch") ?? throw block.Error("a pitch is missing");
        var sweep = new Sweep
        {
            Wave = wave,
            Pass = wave is not null ? Pass.Band : Enum.TryParse(First(), true, out Pass pass) ? pass : throw block.Error("a noise is low, band or high"),
            Pitch = Curve.Parse(pitch, attack + hold + fade, ToHertz) ?? throw block.Error($"'{pitch}' is no curve"),
            Attack = attack,
            Hold = hold,
            Fade = fade,
            Width = Number("width", 1.5),
            Wobble = Pair("wobble"),
            Metal = Pair("metal"),
        };
        return new Layer(sweep.Play);
    }

    /// <summary>With "every" the notes follow each other, without it they are a chord.</summary>
    Layer ReadNotes(Instrument instrument)
    {
        var before = 60;
        int[] pitches = [.. plain.Select(name => before = Pitch.Parse(name, before) ?? throw block.Error($"'{name}' is no note"))];
        double length = Milliseconds("length", 150), force = Number("force", 0.8);
        float[] Play(int pitch, double rise, int seed) => Finish(instrument, instrument.Play(new Note(pitch + rise, length, force, seed)));
        if (settings.ContainsKey("every")) return new Layer((rise, seed) => Play(pitches[(seed - 1) % pitches.Length], rise, seed)) { Times = pitches.Length };
        return new Layer((rise, seed) => Sum([.. pitches.Select((pitch, i) => Play(pitch, rise, seed + i))]));
    }

    static float[] Finish(Instrument instrument, float[] samples)
    {
        var right = new float[samples.Length];
        foreach (var stage in instrument.Track((double)samples.Length / Sound.Rate)) stage.Process(samples, right, 0);
        return samples;
    }

    static float[] Sum(float[][] notes)
    {
        var sum = new float[notes.Max(note => note.Length)];
        foreach (var note in notes)
            for (var i = 0; i < note.Length; i++) sum[i] += note[i];
        return sum;
    }

    string First() => plain.Count > 0 ? plain[0] : throw block.Error("a word is missing");

    double Number(string name, double otherwise) => settings.TryGetValue(name, out var text) ? block.ToNumber(text) : otherwise;

    double Milliseconds(string name, double otherwise) => Number(name, otherwise) / 1000;

    (double, double) Pair(string name)
    {
        if (!settings.TryGetValue(name, out var text)) return (0, 0);
        var halves = text.Split('/');
        return halves.Length == 2 ? (block.ToNumber(halves[0]), block.ToNumber(halves[1])) : throw block.Error($"{name} is written as 6/0.5");
    }

    static double? ToHertz(string text) =>
        Pitch.Parse(text, 60) is { } pitch ? Note.ToHertz(pitch) : double.TryParse(text, CultureInfo.InvariantCulture, out var hertz) ? hertz : null;
}
