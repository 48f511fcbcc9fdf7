using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text.Json;
using System.Threading.Tasks;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Draws the picture families of content/art and turns each picture into pixels once.</summary>
public sealed class DrawStep : IStep
{
    const int Processes = 4;

    /// <summary>Raise it when the list of drawings is kept in another form.</summary>
    const string Format = "2";

    public string Name => "pictures";

    public void Run(Build build)
    {
        var skills = SkillPictures(build);
        var prints = Fingerprints(build, skills);
        var families = prints.Keys.ToDictionary(family => family, family => Earlier(build, prints[family]));
        string[] changed = [.. families.Where(family => family.Value == null).Select(family => family.Key)];
        if (changed.Length > 0)
            Draw(build, changed, skills, (family, drawings) =>
            {
                families[family] = drawings;
                var list = JsonSerializer.SerializeToUtf8Bytes(drawings, DrawingContext.Default.ListDrawing);
                build.Cache.Make(prints[family], () => PackBlob.Compressed(list));
            });
        build.Assets.AddRange(families.OrderBy(family => family.Key, StringComparer.Ordinal).SelectMany(family => family.Value!).Select(AssetOf));
    }

    /// <summary>What the lines "skill 1001 attack/punch ..." of the master data ask for.</summary>
    static string SkillPictures(Build build) =>
        string.Join(' ', build.Files("masterdata", "*.txt").SelectMany(file => File.ReadLines(file.File))
            .Where(line => line.StartsWith("skill ")).Select(line => line.Split(' ', 4)[2])
            .Distinct().Order(StringComparer.Ordinal));

    static Dictionary<string, string> Fingerprints(Build build, string skills)
    {
        var sources = new ScriptSources();
        var common = new Fingerprint().Add(Format).Add(Rasteriser.Version).AddFile(Path.Combine(build.Content, "package-lock.json"))
            .AddFile(Path.Combine(build.Content, "art/draw.mjs")).End();
        return build.Files("art/families", "*.mjs").ToDictionary(
            file => Path.GetFileNameWithoutExtension(file.Name),
            file => sources.FingerprintOf(file.File).Add(common).Add(file.Name == "skills.mjs" ? skills : "").End());
    }

    /// <summary>The drawings of an earlier run with the same sources, if all their pixels are still there.</summary>
    static List<Drawing>? Earlier(Build build, string print)
    {
        if (!build.Cache.Has(print))
            return null;
        var drawings = JsonSerializer.Deserialize(build.Cache.Read(print), DrawingContext.Default.ListDrawing)!;
        return drawings.All(drawing => build.Cache.Has(drawing.Key!)) ? drawings : null;
    }

    /// <summary>A few scripts draw, while all processors rasterise what has arrived.</summary>
    static void Draw(Build build, string[] families, string skills, Action<string, List<Drawing>> finish)
    {
        NodePackages.Install(build);
        using var lines = new BlockingCollection<(int Order, string Line)>();
        var drawn = new ConcurrentBag<(int Order, Drawing Drawing)>();
        var scripts = families.Select((family, i) => (family, i)).GroupBy(item => item.i % Processes, item => item.family)
            .Select(part => OnThread(() =>
            {
                var order = 0;
                foreach (var line in Node.Lines(build.Content, ["art/draw.mjs", .. part], ("SKILL_PICTURES", skills)))
                    lines.Add((order++, line));
            })).ToArray();
        var workers = Enumerable.Range(0, Environment.ProcessorCount).Select(_ => OnThread(() =>
        {
            foreach (var (order, line) in lines.GetConsumingEnumerable())
                drawn.Add((order, Rasterise(build, line)));
        })).ToArray();
        try
        {
            Task.WhenAll(scripts).ContinueWith(_ => lines.CompleteAdding()).Wait();
            Task.WaitAll([.. scripts, .. workers]);
        }
        catch (AggregateException errors) when (errors.Flatten().InnerExceptions.OfType<BuildException>().FirstOrDefault() is { } error)
        {
            // A script that fails also leaves half a line behind.
            throw error;
        }
        foreach (var family in drawn.GroupBy(item => item.Drawing.Family))
            finish(family.Key, [.. family.OrderBy(item => item.Order).Select(item => item.Drawing)]);
    }

    static Task OnThread(Action work) => Task.Factory.StartNew(work, TaskCreationOptions.LongRunning);

    static Drawing Rasterise(Build build, string line)
    {
        var drawing = JsonSerializer.Deserialize(line, DrawingContext.Default.Drawing)!;
        var isExact = drawing.Sheet || drawing.IsMaterial;
        var key = Fingerprint.Of(Rasteriser.Version, $"{drawing.Density} {isExact}", drawing.Svg!);
        build.Cache.Make(key, () => Rasteriser.Draw(drawing.Svg!, drawing.Width, drawing.Height, drawing.Density, isExact));
        return drawing with { Svg = null, Key = key };
    }

    static Asset AssetOf(Drawing drawing)
    {
        var (pack, name) = drawing.Name.Split('/', 3) switch
        {
            ["bundles", var bundle, var rest] => (bundle, rest),
            ["drawn", ..] => (Asset.Drawn, drawing.Name["drawn/".Length..]),
            _ => (Asset.BuiltIn, drawing.Name),
        };
        var asset = new Asset(pack, $"{name}.png", PackKind.Picture, drawing.Key!, InfoOf(drawing));
        var end = name.LastIndexOf('/');
        return drawing.Sheet ? asset with { Name = name[(end + 1)..], Sheet = $"{name[..end]}.png" } : asset;
    }

    static PictureInfo InfoOf(Drawing drawing) => new(drawing.Width, drawing.Height)
    {
        Border = drawing.Borders is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : default,
        Pivot = drawing.Pivot is [var x, var y]
            ? new Vector2(x / drawing.Width, 1 - y / drawing.Height)
            : new Vector2(0.5f, 0.5f),
        Tiles = drawing.Tile != null,
        Density = drawing.Density,
    };
}
