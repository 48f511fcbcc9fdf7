using Synth.Shaping;

namespace Synth.Recipes;

/// <summary>How loud each group of sounds is, from levels.txt.</summary>
public sealed class Levels(string path)
{
    readonly Dictionary<string, double> groups = Block.Read(File.ReadAllText(path)).ToDictionary(block => block.Word, block => block.Number);

    public double this[string group] => groups.TryGetValue(group, out var level) ? level : throw new InvalidDataException($"levels.txt has no group '{group}'");

    /// <summary>Music counts as a whole, a short effect by its loudest moment.</summary>
    public static double Measure(Sound sound) => sound.IsMono ? Loudness.Loudest(sound) : Loudness.Average(sound);

    /// <summary>Brings a sound to the level of its group and holds its peaks below full scale.</summary>
    public void Apply(Sound sound, string group, double offset, bool loop)
    {
        var wanted = this[group] + offset;
        for (var round = 0; round < 3; round++)
        {
            sound.Scale(Sound.FromDecibels(wanted - Measure(sound)));
            if (!Limiter.Run(sound, loop)) return;
        }
    }
}
