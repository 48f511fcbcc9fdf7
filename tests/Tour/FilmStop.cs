/*
 * Plays one composition and lays chosen frames of it on a contact sheet, each with its number in
 * the corner. The constructor only takes the wish apart; Run reads the text, picks the cut and the
 * range, and steps the host from frame to frame while the visitor collects the pictures.
 */
using System;
using System.Globalization;
using System.IO;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Desktop;

namespace Tour;

/// <summary>
/// A composition on one picture: "App/TitleAnimation" shows 24 frames spread over its first cut, "App/TitleAnimation:tap" over another
/// cut, "App/TitleAnimation@30-60" exactly those frames. It is read from its text, so nothing has to be built but new pictures.
/// </summary>
public sealed class FilmStop : SampleStop
{
    const int Columns = 6, Most = 24;

    readonly string composition;
    readonly string? cut;
    readonly (int First, int Last)? frames;

    public FilmStop(string wish)
    {
        // The range is cut off first, so "A:tap@30-60" yields the cut "tap" and the frames 30 to
        // 60. A single number, as in "A@30", serves as both ends.
        if (wish.Split('@') is [var start, var range])
        {
            var ends = range.Split('-');
            frames = (int.Parse(ends[0], CultureInfo.InvariantCulture), int.Parse(ends[^1], CultureInfo.InvariantCulture));
            wish = start;
        }
        (composition, cut) = wish.Split(':') is [var name, var named] ? (name, named) : (wish, null);
    }

    public override string Name => "film";

    public override (int Width, int Height) Size => (284, 160);

    public override void Run(Visitor visitor)
    {
        var read = Read(composition);
        var canvas = new SceneObject("Film").Add<Canvas>();
        var ground = new SceneObject("Ground", canvas.Object).Add<Image>();
        (ground.Plain, ground.Color) = (true, Color.Parse("#74205F"));
        ground.Rect.Stretch();
        var shown = AfterEffectsAnimation.Create(read, canvas.Object);
        var chosen = cut == null ? read.Resource.defaultCut : read.Resource.FindCut(cut) ?? throw new TourException($"there is no cut {cut}");
        // A given range wins over the length of the cut, but the cut is still the one that plays.
        var (first, last) = frames ?? ((int)chosen.start, (int)(chosen.start + chosen.duration));
        var number = Label(canvas.Object);
        // Rounded so that at most 24 pictures result: 0 to 100 gives 124 / 24 = 5 and thus 21
        // pictures, 0 to 23 gives 1 and 24 pictures.
        var step = Math.Max(1, (last - first + Most) / Most);
        shown.Play(chosen.name);
        // The animation only runs forward, so the frames must ascend. The closing step of no time
        // brings the new number into the picture without moving the film.
        visitor.Sheet("", Columns, Enumerable.Range(0, (last - first) / step + 1).Select(i => first + i * step), frame =>
        {
            while (shown.isPlaying && shown.currentFrame < frame - 0.01f) visitor.Host.Step(1 / 30f);
            number.Value = frame.ToString(CultureInfo.InvariantCulture);
            visitor.Host.Step(0);
        });
        Console.WriteLine($"{composition}: frames {first} to {last}, every {step}. artifacts/tour/film.png");
    }

    /// <summary>From the content, or from the samples of the tour.</summary>
    public static Composition Read(string name)
    {
        // The content folder comes first, so a sample of the same name is not used.
        var files = new[] { "content/compositions", "tests/Tour/Samples" }.Select(folder => Path.Combine(Folders.Repository!, folder, name + ".comp"));
        return Composition.Parse(name + ".comp", File.ReadAllText(files.FirstOrDefault(File.Exists) ?? throw new TourException($"there is no composition {name}")));
    }

    static Text Label(SceneObject canvas)
    {
        var label = new SceneObject("Number", canvas).Add<Text>();
        label.Style = TextStyle.Find("popupTitle")!;
        label.Size = 60;
        // Anchors and pivot share the upper left corner, as y counts upwards.
        label.Rect.AnchorMin = label.Rect.AnchorMax = label.Rect.Pivot = new System.Numerics.Vector2(0, 1);
        label.Rect.SizeDelta = new System.Numerics.Vector2(300, 80);
        return label;
    }
}
