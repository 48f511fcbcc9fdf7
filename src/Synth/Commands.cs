using System.Collections.Concurrent;
using System.Threading.Tasks;
using Synth.Checks;
using Synth.Pictures;
using Synth.Recipes;

namespace Synth;

/// <summary>For authors, who want to hear, measure and see what they write.</summary>
public static class Commands
{
    public const string Help = """
        content-builder sound check [NAME ...]          measures all, or those that begin like that; fails on faults
        content-builder sound render FOLDER [NAME ...]  writes WAV files
        content-builder sound draw NAME FILE.png        spectrogram, and notes of a tune
        content-builder sound balance [NAME ...]        how far melodies stand out
        """;

    /// <summary>Null for a command that does not exist.</summary>
    public static int? Run(string recipes, string[] arguments)
    {
        var library = new Library(recipes);
        string[] Names(int skip) => arguments.Length == skip ? library.Names : [.. library.Names.Where(name => arguments.Skip(skip).Any(name.StartsWith))];
        return arguments switch
        {
            ["render", var folder, ..] => Render(library, folder, Names(2)),
            ["check", ..] => Check(library, Names(1)),
            ["draw", var name, var path] => Draw(library, name, path),
            ["balance", ..] => Balance(library, [.. Names(1).Where(name => name.StartsWith("bgm", StringComparison.Ordinal))]),
            _ => null,
        };
    }

    /// <summary>Writes each sound as a WAV file.</summary>
    static int Render(Library library, string folder, string[] names)
    {
        Directory.CreateDirectory(folder);
        ForEach(names, name => File.WriteAllBytes(Path.Combine(folder, name + ".wav"), WaveFile.Make(library.Render(name).Sound)));
        Console.WriteLine($"{names.Length} sounds");
        return 0;
    }

    /// <summary>Measures each sound; fails when one has a fault.</summary>
    static int Check(Library library, string[] names)
    {
        var results = new ConcurrentDictionary<string, (Rendered Rendered, SoundCheck Check)>();
        ForEach(names, name =>
        {
            var rendered = library.Render(name);
            results[name] = (rendered with { Sound = new Sound(0) }, new SoundCheck(rendered, library.LevelOf(rendered.Group)));
        });
        Console.WriteLine($"{"",-34}{"group",-9}{"seconds",8}{"peak",7}{"loud",7}{"offset",8}{"centre",8}{"seam",6}");
        foreach (var name in names)
        {
            var (rendered, check) = results[name];
            Console.WriteLine($"{name,-34}{rendered.Group,-9}{check.Seconds,8:0.00}{Sound.ToDecibels(check.Peak),7:0.0}{check.Loudness,7:0.0}{check.Offset,8:0.0000}{check.Centre,8:0}{check.Seam,6:0.0}");
            foreach (var fault in check.Faults) Console.WriteLine($"    {fault}");
        }
        var faulty = results.Values.Count(result => result.Check.Faults.Count > 0);
        Console.WriteLine(faulty == 0 ? $"{names.Length} sounds are sound" : $"{faulty} of {names.Length} sounds have faults");
        return faulty == 0 ? 0 : 1;
    }

    /// <summary>Draws a spectrogram, and for tunes the notes above it.</summary>
    static int Draw(Library library, string name, string path)
    {
        const int roll = 420, spectrum = 380;
        var rendered = library.Render(name);
        var top = rendered.Score is null ? 0 : roll;
        var picture = new Picture(rendered.Score is null ? 700 : 1900, top + spectrum);
        if (rendered.Score is { } score) PianoRoll.Draw(picture, score, 0, roll);
        Spectrogram.Draw(picture, rendered.Sound, top, spectrum);
        picture.Save(path);
        return 0;
    }

    /// <summary>Tells how far each melody of a tune stands out.</summary>
    static int Balance(Library library, string[] names)
    {
        foreach (var name in names)
        {
            Console.WriteLine(name);
            foreach (var line in library.Weigh(name)) Console.WriteLine("    " + line);
        }
        return 0;
    }

    /// <summary>One for each processor at a time. Without a limit the pool begins more and more while the first are slow, and a tune takes a hundred megabytes.</summary>
    public static void ForEach(string[] names, Action<string> action) =>
        Parallel.ForEach(Partitioner.Create(names, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, action);
}
