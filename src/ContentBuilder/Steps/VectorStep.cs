using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Xml;
using System.Xml.Linq;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>
/// Pictures that somebody drew as a file: content/art/{Room}/{picture}.svg is the sprite {Room}/{picture}.
/// data-borders="left top right bottom" on the root names the edges that keep their size.
/// </summary>
public sealed class VectorStep : IStep
{
    public string Name => "vector files";

    public void Run(Build build) =>
        build.Assets.AddRange(build.Files("art", "*.svg").AsParallel().AsOrdered()
            .Select(file => Read(build, file.File, file.Name)).OfType<Asset>());

    static Asset? Read(Build build, string file, string name)
    {
        try
        {
            var svg = File.ReadAllText(file);
            var root = XDocument.Parse(svg).Root!;
            var picture = new PictureInfo(Number(root, "width"), Number(root, "height")) { Border = Borders(root), Density = Rasteriser.Density };
            var key = Fingerprint.Of(Rasteriser.Version, svg);
            build.Cache.Make(key, () => Rasteriser.Draw(svg, picture.Width, picture.Height));
            return new Asset(Asset.BuiltIn, Path.ChangeExtension(name, ".png"), PackKind.Picture, key, picture);
        }
        catch (Exception error) when (error is XmlException or FormatException or InvalidDataException)
        {
            build.Error($"{file}: {error.Message}");
            return null;
        }
    }

    static int Number(XElement root, string attribute) =>
        int.TryParse(root.Attribute(attribute)?.Value, CultureInfo.InvariantCulture, out var number) && number > 0
            ? number
            : throw new FormatException($"The root needs a whole number as {attribute}.");

    static PictureBorder Borders(XElement root) =>
        root.Attribute("data-borders")?.Value.Split(' ').Select(int.Parse).ToArray() switch
        {
            null => default,
            [var left, var top, var right, var bottom] => new(left, top, right, bottom),
            _ => throw new FormatException("data-borders needs four numbers: left top right bottom."),
        };
}
