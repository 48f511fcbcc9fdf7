using System;
using System.Buffers;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// Pictures of glyphs at the sizes in which they appear. Places are given at once; the letters are drawn together,
/// on all processors, before the frame is.
/// </summary>
static class GlyphAtlas
{
    const int PageSize = 2048;
    const int MostPages = 8;

    static readonly Dictionary<GlyphLook, GlyphCell> cells = [];
    static readonly List<GlyphPage> pages = [];
    static readonly List<Job> waiting = [];
    static bool full;
    static bool paints;

    /// <summary>Grows when all places were given up: texts build their meshes again.</summary>
    public static int Generation { get; private set; }

    /// <summary>A host without pictures gets places, but nothing is drawn there.</summary>
    public static void Begin(bool withPictures)
    {
        full |= withPictures && !paints;
        paints = withPictures;
    }

    public static Texture Page(int index) => pages[index].Texture;

    public static GlyphCell Find(in GlyphLook look)
    {
        if (cells.TryGetValue(look, out var known)) return known;
        return cells[look] = Make(look);
    }

    static GlyphCell Make(in GlyphLook look)
    {
        for (var i = pages.Count - 1; i >= 0; i--)
            if (Place(look, pages[i], i, out var cell)) return cell;
        if (pages.Count == TextQuads.LetterLayer) return default;
        pages.Add(new GlyphPage(PageSize, isReadable: false));
        full |= pages.Count > MostPages;
        Place(look, pages[^1], pages.Count - 1, out var first);
        return first;
    }

    /// <summary>Gives a glyph a place on a page, to be drawn before the frame is; false when there is no room.</summary>
    public static bool Place(in GlyphLook look, GlyphPage page, int number, out GlyphCell cell)
    {
        cell = default;
        var (left, bottom, width, height) = GlyphPainter.Box(look);
        if (width <= 0) return true;
        if (!page.Reserve(width, height, out var x, out var y)) return false;
        if (paints) waiting.Add(new Job(look, page.Texture, x, y, left, bottom, width, height));
        var part = 1f / page.Size;
        cell = new GlyphCell(number, new Area(x * part, y * part, width * part, height * part), left, bottom, width, height);
        return true;
    }

    /// <summary>Memory is short: the letters of screens long gone leave with the next <see cref="Tidy"/>.</summary>
    public static void GiveUp() => full = true;

    /// <summary>After many sizes or windows most glyphs are out of use: begins afresh. Only between frames.</summary>
    public static void Tidy()
    {
        if (!full) return;
        full = false;
        Generation++;
        cells.Clear();
        cells.TrimExcess();
        waiting.Clear();
        while (pages.Count > MostPages / 2)
        {
            pages[^1].Texture.Destroy();
            pages.RemoveAt(pages.Count - 1);
        }
        foreach (var page in pages) page.Clear();
    }

    /// <summary>Draws the letters that are new in this frame.</summary>
    public static void Flush()
    {
        if (waiting.Count == 0) return;
        if (waiting.Count < 4) waiting.ForEach(Paint);
        else Parallel.ForEach(waiting, Paint);
        foreach (var job in waiting)
        {
            job.Texture.Stamp(job.X, job.Y, job.Width, job.Height, job.Pixels.AsSpan(0, job.Width * job.Height));
            ArrayPool<Color32>.Shared.Return(job.Pixels!);
        }
        waiting.Clear();
    }

    static void Paint(Job job)
    {
        var count = job.Width * job.Height;
        var coverage = ArrayPool<byte>.Shared.Rent(count);
        job.Pixels = ArrayPool<Color32>.Shared.Rent(count);
        GlyphPainter.Paint(job.Look, job.Left, job.Bottom, job.Width, job.Height, coverage.AsSpan(0, count));
        for (var row = 0; row < job.Height; row++)
        {
            var source = coverage.AsSpan((job.Height - 1 - row) * job.Width, job.Width);
            var target = job.Pixels.AsSpan(row * job.Width, job.Width);
            for (var x = 0; x < source.Length; x++) target[x] = new Color32(255, 255, 255, source[x]);
        }
        ArrayPool<byte>.Shared.Return(coverage);
    }

    sealed class Job(GlyphLook look, Texture texture, int x, int y, int left, int bottom, int width, int height)
    {
        public GlyphLook Look { get; } = look;

        public Texture Texture { get; } = texture;

        public int X { get; } = x;

        public int Y { get; } = y;

        public int Left { get; } = left;

        public int Bottom { get; } = bottom;

        public int Width { get; } = width;

        public int Height { get; } = height;

        public Color32[]? Pixels { get; set; }
    }
}
