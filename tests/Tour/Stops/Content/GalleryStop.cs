using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Desktop;

namespace Tour.Stops.Content;

/// <summary>All pictures as the program shows them, folder by folder; those with edges that keep their size also stretched.</summary>
public sealed class GalleryStop : SampleStop
{
    const float Gap = 8;
    const float Largest = 200;
    static readonly Vector2 page = new(1136, 640);

    readonly List<Image> shown = [];

    public override string Name => "gallery";

    public override void Run(Visitor visitor)
    {
        var canvas = new SceneObject("Gallery").Add<Canvas>();
        var ground = new SceneObject("Ground", canvas.Object).Add<Image>();
        ground.Plain = true;
        ground.Color = new Color(0.54f, 0.5f, 0.66f, 1);
        Place(ground, Vector2.Zero, page * 2);

        foreach (var folder in File.ReadLines(Path.Combine(Folders.Content, "names.txt"))
            .Where(line => line.Contains('/') && !line.Contains(": ")).Select(line => line.Split("  ")[0])
            .Select(name => string.Join('/', name.Split('/')[..^1].Take(2))).Distinct())
            Show(visitor, canvas, folder, Assets.LoadAll<Sprite>(folder));
        // Bundles that differ only in their number are one family.
        foreach (var family in Directory.GetFiles(Path.Combine(Folders.Content, "bundles")).Order(StringComparer.Ordinal)
            .GroupBy(file => Path.GetFileNameWithoutExtension(file).TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9').TrimEnd('_')))
        {
            var bundles = family.Select(file => Bundle.Open(file)).ToList();
            Show(visitor, canvas, family.Key, [.. bundles.SelectMany(bundle => bundle.LoadAll<Sprite>())]);
            bundles.ForEach(bundle => bundle.Unload(destroyAssets: true));
        }
    }

    void Show(Visitor visitor, Canvas canvas, string title, IReadOnlyList<Sprite> sprites)
    {
        var number = 0;
        var at = new Vector2(Gap);
        float row = 0;
        void TakePicture()
        {
            visitor.Wait(0.05f);
            visitor.Picture($"{title.Replace('/', '-')}{(number++ > 0 ? $"-{number}" : "")}");
            shown.ForEach(image => image.Object.Destroy());
            shown.Clear();
            (at, row) = (new Vector2(Gap), 0);
        }

        foreach (var sprite in sprites)
        {
            var size = sprite.Size * Math.Min(1, Largest / Math.Max(sprite.Size.X, sprite.Size.Y));
            if (sprite.Border != default) size = sprite.Size + new Vector2(40, 0);
            if (at.X + size.X > page.X - Gap) (at, row) = (new Vector2(Gap, at.Y + row + Gap), 0);
            if (at.Y + size.Y > page.Y - Gap && shown.Count > 0) TakePicture();
            var image = new SceneObject(sprite.Name, canvas.Object).Add<Image>();
            image.Sprite = sprite;
            Place(image, new Vector2(at.X + size.X / 2 - page.X / 2, page.Y / 2 - at.Y - size.Y / 2), size);
            shown.Add(image);
            at.X += size.X + Gap;
            row = Math.Max(row, size.Y);
        }
        if (shown.Count > 0) TakePicture();
    }

    static void Place(Image image, Vector2 position, Vector2 size)
    {
        image.Rect.Size = size;
        image.Rect.AnchoredPosition = position;
    }
}
