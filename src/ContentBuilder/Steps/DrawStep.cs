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
    public string Name => "pictures";

    public void Run(Build build)
    {
        var sources = build.Files("art", "*.mjs").Select(file => file.File);
        string skills = SkillPictures(build);
        string print = new Fingerprint().Add(Build.Version).Add(skills).AddFiles(build.Content, sources)
            .AddFile(Path.Combine(build.Content, "package-lock.json")).End();
        foreach (var drawing in Earlier(build, print) ?? Draw(build, print, skills))
            build.Assets.Add(AssetOf(drawing));
    }

    /// <summary>What the lines "skill 1001 attack/punch ..." of the master data ask for.</summary>
    static string SkillPictures(Build build) =>
        string.Join(' ', build.Files("masterdata", "*.txt").SelectMany(file => File.ReadLines(file.File))
            .Where(line => line.StartsWith("skill ")).Select(line => line.Split(' ', 4)[2])
            .Distinct().Order(StringComparer.Ordinal));

    /// <summary>The drawings of an earlier run with the same sources, if all their pixels are still there.</summary>
    static List<Drawing>? Earlier(Build build, string print)
    {
        if (!build.Cache.Has(print))
            return null;
        var drawings = JsonSerializer.Deserialize(build.Cache.Read(print), DrawingContext.Default.ListDrawing)!;
        return drawings.All(drawing => build.Cache.Has(drawing.Key!)) ? drawings : null;
    }

    /// <summary>Rasterises while further drawings arrive.</summary>
    static List<Drawing> Draw(Build build, string print, string skills)
    {
        NodePackages.Install(build);
        var drawn = new ConcurrentBag<(long Order, Drawing Drawing)>();
        var lines = Partitioner.Create(Node.Lines(build.Content, "art/draw.mjs", ("SKILL_PICTURES", skills)), EnumerablePartitionerOptions.NoBuffering);
        try
        {
            Parallel.ForEach(lines, (line, _, order) => drawn.Add((order, Rasterise(build, line))));
        }
        catch (AggregateException errors) when (errors.InnerExceptions.OfType<BuildException>().FirstOrDefault() is { } error)
        {
            // A script that fails also leaves half a line behind.
            throw error;
        }
        var drawings = drawn.OrderBy(item => item.Order).Select(item => item.Drawing).ToList();
        build.Cache.Make(print, () => PackBlob.Compressed(JsonSerializer.SerializeToUtf8Bytes(drawings, DrawingContext.Default.ListDrawing)));
        return drawings;
    }

    static Drawing Rasterise(Build build, string line)
    {
        var drawing = JsonSerializer.Deserialize(line, DrawingContext.Default.Drawing)!;
        string key = Fingerprint.Of(Rasteriser.Version, drawing.Svg!);
        build.Cache.Make(key, () => Rasteriser.Draw(drawing.Svg!, drawing.Width, drawing.Height));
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
        int end = name.LastIndexOf('/');
        return drawing.Sheet ? asset with { Name = name[(end + 1)..], Sheet = $"{name[..end]}.png" } : asset;
    }

    static PictureInfo InfoOf(Drawing drawing) => new(drawing.Width, drawing.Height)
    {
        Border = drawing.Borders is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : default,
        Pivot = drawing.Pivot is [var x, var y]
            ? new Vector2(x / drawing.Width, 1 - y / drawing.Height)
            : new Vector2(0.5f, 0.5f),
        Tiles = drawing.Tile != null,
    };
}
