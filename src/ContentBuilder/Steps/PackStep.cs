using System;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Writes the built-in assets into one file.</summary>
public sealed class PackStep : IStep
{
    public string Name => "built-in assets";

    public void Run(Build build)
    {
        var assets = build.Assets.Where(asset => asset.Pack == Asset.BuiltIn).ToList();
        PackBuilder.Write(build, Path.Combine(build.Output, "builtin.pack"), assets, new Company(build, assets).Of);
        File.WriteAllLines(Path.Combine(build.Output, "names.txt"), build.Assets.Select(Line).Distinct().Order(StringComparer.Ordinal));
    }

    /// <summary>For people who look for a picture: place, name, size, and the edges that do not stretch.</summary>
    static string Line(Asset asset)
    {
        var size = asset.Picture is { } picture ? $"  {picture.Width}x{picture.Height}" : "";
        var border = asset.Picture?.Border is { IsEmpty: false } edges
            ? $"  [{edges.Left} {edges.Top} {edges.Right} {edges.Bottom}]"
            : "";
        return $"{(asset.Pack == Asset.BuiltIn ? "" : asset.Pack + ": ")}{asset.Sheet ?? Path.ChangeExtension(asset.Name, null)}{size}{border}";
    }
}
