using Synth.Recipes;

namespace Synth.Music;

/// <summary>Who plays, and how it sits in the mix.</summary>
public sealed record Part(string Name, string Instrument)
{
    /// <summary>Loudness against the lead, in decibels.</summary>
    public double Level { get; init; }
    /// <summary>-100 left to 100 right.</summary>
    public double Pan { get; init; }
    /// <summary>Percent that goes into the room.</summary>
    public double Room { get; init; } = 15;
    /// <summary>Percent that comes back as an echo.</summary>
    public double Echo { get; init; }
    /// <summary>Beats between echoes.</summary>
    public double EchoBeats { get; init; } = 0.75;
    /// <summary>Milliseconds behind the beat; below 0 ahead of it.</summary>
    public double Late { get; init; }
    /// <summary>Played twice, once on each side.</summary>
    public bool Wide { get; init; }
    /// <summary>The pitch around which chords and degrees are laid.</summary>
    public int Around { get; init; } = 60;
    /// <summary>The most notes in a chord.</summary>
    public int Voices { get; init; } = 4;

    public static Part Read(Block block)
    {
        var words = block.Words;
        if (words.Length < 2) throw block.Error("a part needs a name and an instrument");
        var part = new Part(words[0], words[1]);
        if (part.Instrument.Contains("bass", StringComparison.Ordinal)) part = part with { Around = 38 };
        for (var i = 2; i < words.Length; i++)
        {
            if (words[i] == "wide")
            {
                part = part with { Wide = true };
                continue;
            }
            if (i + 1 == words.Length) throw block.Error($"'{words[i]}' needs a value");
            part = part.With(block, words[i], words[++i]);
        }
        return part;
    }

    Part With(Block block, string word, string value)
    {
        if (word == "around")
            return this with { Around = Pitch.Parse(value, 60) ?? throw block.Error($"'{value}' is no note") };
        var number = block.ToNumber(value);
        return word switch
        {
            "level" => this with { Level = number },
            "pan" => this with { Pan = number },
            "room" => this with { Room = number },
            "echo" => this with { Echo = number },
            "every" => this with { EchoBeats = number },
            "late" => this with { Late = number },
            "voices" => this with { Voices = (int)number },
            _ => throw block.Error($"a part has no '{word}'"),
        };
    }
}
