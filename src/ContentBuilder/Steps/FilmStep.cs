using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using SkiaSharp;

namespace Halvo.ContentBuilder;

/// <summary>
/// Makes a film of drawn shots: content/films/introduction.txt says how long each picture of films/introduction is seen, how the
/// camera moves over it, and what is heard. What a picture's "-words" shows stands still at the lower edge.
/// </summary>
public sealed class FilmStep : IStep
{
    const int Width = 1136, Height = 640, Rate = 12, Quality = 82;

    public const string Folder = "films/";

    /// <summary>Raise it when films come out differently.</summary>
    const string Version = "2";

    public string Name => "films";

    public void Run(Build build)
    {
        var pictures = build.Assets.Where(asset => asset.Pack == Asset.BuiltIn && asset.Name.StartsWith(Folder)).ToList();
        build.Assets.RemoveAll(pictures.Contains);
        foreach (var (file, name) in build.Files("films", "*.txt"))
            try
            {
                Make(build, file, Path.GetFileNameWithoutExtension(name), pictures);
            }
            catch (Exception error) when (error is FormatException or InvalidDataException)
            {
                build.Error($"films/{name}: {error.Message}");
            }
    }

    static void Make(Build build, string file, string film, List<Asset> pictures)
    {
        var lines = File.ReadLines(file).Where(static line => line.Length > 0 && line[0] != '#').ToList();
        var target = Path.Combine(build.Output, lines[0].Trim());
        var isSound = lines.Skip(1).ToLookup(static line => line.StartsWith("sound ", StringComparison.Ordinal));
        var shots = isSound[false].Select(Shot.Read).ToList();
        var sound = new FilmSound(isSound[true]);
        var print = new Fingerprint().Add(Version).AddFile(file);
        foreach (var picture in pictures) print.Add(picture.Key);
        foreach (var heard in sound.Keys(build)) print.Add(heard);
        var stamp = Path.Combine(Directory.CreateDirectory(Path.Combine(build.Output, "stamps")).FullName, $"film-{film}");
        var key = print.End();
        if (File.Exists(target) && File.Exists(stamp) && File.ReadAllText(stamp) == key) return;

        var frames = shots.SelectMany(static shot => Enumerable.Range(0, shot.Frames).Select(i => (shot, Part: i / (float)shot.Frames))).ToList();
        var images = shots.Select(static shot => shot.Picture).Distinct().ToDictionary(static name => name, name =>
            (Shot: Load(build, pictures, $"{Folder}{film}/{name}.png") ?? throw new InvalidDataException($"nobody draws {name}"),
            Words: Load(build, pictures, $"{Folder}{film}/{name}-words.png")));
        var made = new byte[frames.Count][];
        Parallel.For(0, frames.Count, i => made[i] = Draw(frames[i].shot, frames[i].Part, images[frames[i].shot.Picture]));
        var heardParts = sound.Mix(build, frames.Count, Rate);
        using (var writer = new VideoWriter(target + ".new", Width, Height, Rate, Synth.Sound.Rate, FilmSound.Channels))
            for (var i = 0; i < made.Length; i++) writer.Add(made[i], heardParts[i]);
        File.Move(target + ".new", target, overwrite: true);
        foreach (var (shot, words) in images.Values)
        {
            shot.Dispose();
            words?.Dispose();
        }
        File.WriteAllText(stamp, key);
    }

    static SKImage? Load(Build build, List<Asset> pictures, string name)
    {
        if (pictures.Find(picture => picture.Name == name) is not { } found) return null;
        using var data = SKData.CreateCopy(build.Cache.Read(found.Key));
        return SKImage.FromPixels(new SKImageInfo(found.Picture!.Width, found.Picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), data);
    }

    static byte[] Draw(Shot shot, float part, (SKImage Shot, SKImage? Words) picture)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(bitmap))
        {
            var (zoom, x, y) = shot.At(part);
            canvas.Translate(Width / 2f, Height / 2f);
            canvas.Scale(zoom);
            canvas.Translate(-Width / 2f - x, -Height / 2f - y);
            canvas.DrawImage(picture.Shot, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
            canvas.ResetMatrix();
            if (picture.Words is { } words) canvas.DrawImage(words, 0, Height - words.Height, new SKSamplingOptions(SKFilterMode.Linear));
        }
        using var jpeg = bitmap.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return jpeg.ToArray();
    }

    /// <summary>A picture, its seconds, and the camera at its beginning and end: zoom, and the way from the middle.</summary>
    sealed record Shot(string Picture, int Frames, float[] From, float[] To)
    {
        public static Shot Read(string line)
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length != 8) throw new FormatException($"a shot is a picture, its seconds, and twice zoom x y: {line}");
            var numbers = words.Skip(1).Select(static word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray();
            return new(words[0], (int)MathF.Round(numbers[0] * Rate), numbers[1..4], numbers[4..7]);
        }

        /// <summary>Fast at first, then slower.</summary>
        public (float Zoom, float X, float Y) At(float part)
        {
            var way = 1 - (1 - part) * (1 - part);
            float Between(int i) => From[i] + (To[i] - From[i]) * way;
            return (Between(0), Between(1), Between(2));
        }
    }
}
