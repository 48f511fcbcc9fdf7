using Synth.Recipes;
using Synth.Shaping;

namespace Synth.Effects;

/// <summary>A short sound of a few layers.</summary>
public sealed class Effect
{
    const double Common = -16;

    /// <summary>Samples; a stroke that begins at once would click.</summary>
    const int SoftStart = 8;

    readonly List<Layer> layers = [];

    public string Group { get; private set; } = "common";
    /// <summary>Decibels against the group.</summary>
    public double Level { get; private set; }
    /// <summary>Percent of a small room.</summary>
    public double Room { get; private set; }
    public double Drive { get; private set; }
    /// <summary>Seconds after which it begins again; none for a sound that ends.</summary>
    public double? Loop { get; private set; }

    public static Effect Read(string path)
    {
        var effect = new Effect();
        foreach (var block in Block.Read(File.ReadAllText(path)))
        {
            switch (block.Word)
            {
                case "group": effect.Group = block.Rest; break;
                case "loudness": effect.Level = block.Number; break;
                case "room": effect.Room = block.Number; break;
                case "drive": effect.Drive = block.Number; break;
                case "loop": effect.Loop = block.Number / 1000; break;
                default: effect.layers.Add(new LayerReader(block).Read()); break;
            }
        }
        return effect;
    }

    public Sound Play()
    {
        var parts = layers.Select(layer => (layer.Level, Pieces: layer.Pieces().ToList())).ToList();
        var end = parts.SelectMany(part => part.Pieces).Max(piece => piece.Start + (double)piece.Samples.Length / Sound.Rate);
        var sound = new Sound(Sound.Samples(Loop ?? end + (Room > 0 ? 0.5 : 0)));
        foreach (var (level, pieces) in parts)
        {
            // Layers are equally loud until their level says otherwise.
            var track = new Sound(sound.Length);
            foreach (var (samples, start, gain) in pieces) track.Add(samples, Sound.Samples(start), gain, gain, Loop is not null);
            sound.Add(track, Sound.FromDecibels(Common + level - Loudness.Loudest(track)));
        }
        if (Drive > 0) new Drive(Drive).Run(sound, Loop is not null);
        if (Room > 0) AddRoom(sound);
        // Small speakers have no use for the deepest notes.
        Equaliser.LowCut(45).Run(sound, Loop is not null);
        Equaliser.LowShelf(130, -4).Run(sound, Loop is not null);
        if (Loop is not null) return Fold(sound);
        var ending = Fold(sound).Trim(0.004f, 0.018);
        for (var i = 0; i < SoftStart; i++) ending.Left[i] *= (float)i / SoftStart;
        return ending;
    }

    void AddRoom(Sound sound)
    {
        var echo = sound.Cut(sound.Length);
        new Room(0.45, 0.6).Run(echo, Loop is not null);
        sound.Add(echo, (float)Room / 100 * 1.4f);
    }

    static Sound Fold(Sound sound)
    {
        var mono = new Sound(sound.Length, mono: true);
        for (var i = 0; i < mono.Length; i++) mono.Left[i] = (sound.Left[i] + sound.Right[i]) / 2;
        return mono;
    }
}
