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
        string print = new Fingerprint().Add(Build.Version).AddFiles(build.Content, sources)
            .AddFile(Path.Combine(build.Content, "package-lock.json")).End();
        foreach (var drawing in Earlier(build, print) ?? Draw(build, print))
            build.Assets.Add(AssetOf(drawing));
    }

    /// <summary>The drawings of an earlier run with the same sources, if all their pixels are still there.</summary>
    static List<Drawing>? Earlier(Build build, string print)
    {
        if (!build.Cache.Has(print))
            return null;
        var drawings = JsonSerializer.Deserialize(build.Cache.Read(print), DrawingContext.Default.ListDrawing)!;
        return drawings.All(drawing => build.Cache.Has(drawing.Key!)) ? drawings : null;
    }

    /// <summary>Rasterises while further drawings arrive.</summary>
    static List<Drawing> Draw(Build build, string print)
    {
        NodePackages.Install(build);
        var drawn = new ConcurrentBag<(long Order, Drawing Drawing)>();
        var lines = Partitioner.Create(Node.Lines(build.Content, "art/draw.mjs"), EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(lines, (line, _, order) =>
        {
            var drawing = JsonSerializer.Deserialize(line, DrawingContext.Default.Drawing)!;
            string key = Fingerprint.Of(Rasteriser.Version, drawing.Svg!);
            build.Cache.Make(key, () => Rasteriser.Draw(drawing.Svg!, drawing.Width, drawing.Height));
            drawn.Add((order, drawing with { Svg = null, Key = key }));
        });
        var drawings = drawn.OrderBy(item => item.Order).Select(item => item.Drawing).ToList();
        build.Cache.Make(print, () => PackBlob.Compressed(JsonSerializer.SerializeToUtf8Bytes(drawings, DrawingContext.Default.ListDrawing)));
        return drawings;
    }

    static Asset AssetOf(Drawing drawing)
    {
        var (pack, name) = drawing.Name.Split('/', 3) is ["bundles", var bundle, var rest]
            ? (bundle, rest)
            : (Asset.BuiltIn, drawing.Name);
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
