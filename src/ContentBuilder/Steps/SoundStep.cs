using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.IO.Enumeration;
using System.Linq;
using Engine;
using Synth;
using Synth.Recipes;

namespace Halvo.ContentBuilder;

/// <summary>
/// Plays the recipes of content/sound: each becomes Sound/{name}, or lies in the bundle that downloads.txt names for it.
/// </summary>
public sealed class SoundStep : IStep
{
    static readonly string[] Tools = ["Checks", "Pictures", "Commands.cs"];

    public string Name => "sounds";

    public void Run(Build build)
    {
        var folder = Path.Combine(build.Content, "sound");
        if (!Directory.Exists(folder))
            return;
        try
        {
            var library = new Library(folder);
            var common = new Fingerprint().Add(Instruments(build)).AddFile(Path.Combine(folder, "levels.txt")).End();
            var keys = new ConcurrentDictionary<string, string>();
            Commands.ForEach(library.Names, name => keys[name] = Make(build, library, common, name));
            var bundles = Bundles(Path.Combine(folder, "downloads.txt"));
            foreach (var (name, key) in keys.OrderBy(key => key.Key, StringComparer.Ordinal))
                build.Assets.Add(bundles.FirstOrDefault(bundle => FileSystemName.MatchesSimpleExpression(bundle.Pattern, name)).Bundle is { } pack
                    ? new Asset(pack, $"{name}.wav", PackKind.Sound, key)
                    : new Asset(Asset.BuiltIn, $"Sound/{name}.wav", PackKind.Sound, key));
        }
        catch (Exception error) when (FaultsOf(error) is { Count: > 0 } faults)
        {
            foreach (var fault in faults)
                build.Error($"content/sound: {fault}");
        }
    }

    /// <summary>A broken recipe is reported and makes a moment of silence: what plays it goes on.</summary>
    static string Make(Build build, Library library, string common, string name)
    {
        try
        {
            return build.Cache.Make(Print(common, name, library.SourcesOf(name)), () => PackBlob.Plain(WaveFile.Make(library.Render(name).Sound)));
        }
        catch (Exception error) when (FaultsOf(error) is { Count: > 0 } faults)
        {
            foreach (var fault in faults)
                build.Error($"content/sound: {fault}");
            return build.Cache.Make(Fingerprint.Of(Build.Version, "silence"), () => PackBlob.Plain(WaveFile.Make(new Synth.Sound(Synth.Sound.Rate / 10, mono: true))));
        }
    }

    /// <summary>What is wrong with recipes; nothing if the error is another one.</summary>
    public static IReadOnlyList<string> FaultsOf(Exception error) => error switch
    {
        AggregateException several => [.. several.Flatten().InnerExceptions.SelectMany(FaultsOf)],
        IOException or InvalidDataException or RecipeException => [error.Message],
        _ => [],
    };

    static List<(string Bundle, string Pattern)> Bundles(string file) => File.Exists(file)
        ? [.. Block.Read(File.ReadAllText(file)).SelectMany(line => line.Words.Select(pattern => (line.Word, pattern)))]
        : [];

    /// <summary>
    /// The source of all that sounds. Other work on the program, or on the tools for authors, makes no sound anew, in whatever
    /// folder it is built.
    /// </summary>
    static string Instruments(Build build)
    {
        var folder = Path.Combine(build.Content, "../src/Synth");
        return Directory.Exists(folder)
            ? new Fingerprint().AddFiles(folder, Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)
                .Where(file => !Tools.Contains(Path.GetRelativePath(folder, file).Split('/', '\\')[0]))).End()
            : "";
    }

    static string Print(string common, string name, IEnumerable<string> sources)
    {
        var print = new Fingerprint().Add(common).Add(name);
        foreach (var source in sources)
            print.AddFile(source);
        return print.End();
    }
}
