using System;
using System.Numerics;

namespace Engine;

/// <summary>A picture to draw with. Row 0 is the bottom one.</summary>
public class Texture : EngineObject
{
    static Texture? white;

    internal Texture(string name, TexturePage page, int x, int y, int width, int height)
    {
        Name = name;
        Page = page;
        Page.Join();
        (X, Y, Width, Height) = (x, y, width, height);
        UvScale = new Vector2((float)width / page.Width, (float)height / page.Height);
        UvOffset = new Vector2((float)x / page.Width, (float)y / page.Height);
    }

    /// <summary>All of a page, whose real pixels may be finer than the given size.</summary>
    internal Texture(string name, TexturePage page, int width, int height) : this(name, page, 0, 0, width, height) => (UvScale, UvOffset) = (Vector2.One, Vector2.Zero);

    /// <summary>All of a page whose first row is the top one.</summary>
    internal static Texture FromTop(string name, TexturePage page) =>
        new(name, page, page.Width, page.Height) { UvScale = new Vector2(1, -1), UvOffset = new Vector2(0, 1) };

    /// <summary>A transparent picture to be written to.</summary>
    public Texture(int width, int height, string name = "") : this(name, new TexturePage(width, height) { KeepData = true, Data = new Color32[width * height] }, 0, 0, width, height)
    {
        Readable = true;
        Page.MarkDirty(0, height);
    }

    public Texture(Pixels pixels, string name = "", bool readable = false) : this(pixels.Width, pixels.Height, name)
    {
        Write(0, 0, pixels.Width, pixels.Height, pixels.Data);
        Readable = Page.KeepData = readable;
    }

    /// <summary>One white pixel: what is drawn without a picture.</summary>
    public static Texture White
    {
        get
        {
            if (white != null) return white;
            white = new Texture(new Pixels(4, 4, [.. System.Linq.Enumerable.Repeat(Color32.White, 16)]), "white") { HideFlags = HideFlags.NotUnloaded };
            return white;
        }
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Whether the pixels can be read and written.</summary>
    public bool Readable { get; }

    public TextureWrap Wrap
    {
        get => Page.Wrap;
        set
        {
            if (OwnsPage()) Page.Wrap = value;
        }
    }

    public TextureFilter Filter
    {
        get => Page.Filter;
        set
        {
            if (OwnsPage()) Page.Filter = value;
        }
    }

    internal TexturePage Page { get; }

    internal bool IsAway => Page.IsAway;

    /// <summary>Somebody will look at it soon: other threads begin to read what has left the device.</summary>
    internal void ReadAhead()
    {
        if (IsAway && EngineHost.Current is { Graphics: not null, DrawsPicture: true }) Page.ReadAhead();
    }

    internal int X { get; }

    internal int Y { get; }

    /// <summary>From coordinates in this picture to coordinates in its page: times scale, plus offset.</summary>
    internal Vector2 UvScale { get; private protected set; }

    internal Vector2 UvOffset { get; private protected set; }

    /// <summary>Makes a texture of a PNG or JPEG file; null when it is none.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "", bool readable = false) =>
        Pixels.Decode(file) is { } pixels ? new Texture(pixels, name, readable) : null;

    protected override void Release()
    {
        GC.SuppressFinalize(this);
        Page.Leave();
    }

    /// <summary>A texture that was forgotten instead of destroyed gives its page back, too.</summary>
    ~Texture()
    {
        // Not set if the constructor refused.
        if (Page is { } page) MainThread.Post(page.Leave);
    }

    public Pixels GetPixels()
    {
        var data = RequireData();
        var pixels = new Pixels(Width, Height);
        for (var row = 0; row < Height; row++)
            for (var x = 0; x < Width; x++) pixels[x, row] = data[(Y + row) * Page.Width + X + x].Straight;
        return pixels;
    }

    public void SetPixels(ReadOnlySpan<Color32> pixels) => Write(0, 0, Width, Height, pixels);

    /// <summary>Writes a rectangle of straight colours, its bottom row first.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        var data = RequireData();
        if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > Width || y + height > Height || pixels.Length < width * height)
            throw new ArgumentOutOfRangeException(nameof(x), $"{width} x {height} pixels at {x}, {y} do not fit into {Name}, {Width} x {Height}.");
        for (var row = 0; row < height; row++)
        {
            var source = pixels.Slice(row * width, width);
            var target = data.AsSpan((Y + y + row) * Page.Width + X + x, width);
            for (var i = 0; i < width; i++) target[i] = source[i].Premultiplied;
        }
        Page.MarkDirty(Y + y, Y + y + height);
    }

    /// <summary>The same for a page of which the device may have the only copy: then the pixels go there at once. They are changed here.</summary>
    internal void Stamp(int x, int y, int width, int height, Span<Color32> pixels)
    {
        for (var i = 0; i < pixels.Length; i++) pixels[i] = pixels[i].Premultiplied;
        if (Page.Data is not { } data)
        {
            EngineHost.Current.Graphics?.Write(Page, X + x, Y + y, width, height, pixels);
            return;
        }
        for (var row = 0; row < height; row++) pixels.Slice(row * width, width).CopyTo(data.AsSpan((Y + y + row) * Page.Width + X + x));
        Page.MarkDirty(Y + y, Y + y + height);
    }

    bool OwnsPage()
    {
        if (UvScale is { X: 1, Y: 1 or -1 }) return true;
        Log.Warning($"The picture \"{Name}\" shares its texture with others and cannot repeat or be filtered in another way: mark it as tiled in the content.");
        return false;
    }

    Color32[] RequireData()
    {
        if (Page is not { Data: { } data, KeepData: true }) throw new InvalidOperationException($"The pixels of texture \"{Name}\" cannot be read or written.");
        if (Page.IsAhead) EngineHost.Current.Graphics?.Fetch(Page);
        return data;
    }
}
