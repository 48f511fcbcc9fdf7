using System;
using System.Numerics;

namespace Engine;

public partial class Text
{
    static readonly MeshBuilder letters = new();

    readonly TextLayout layout = new();
    readonly TextPieces pieces = new();
    bool textMarked = true;
    bool resting = true;
    int splitVersion;
    Vector2 sharpness;
    int generation;
    TextPlacing placing;
    Canvas? shownOn;

    /// <summary>The width without any wrapping. Correct at once after a change, on inactive objects too.</summary>
    public virtual float PreferredWidth => Font == null ? 0 : Read().NaturalWidth;

    /// <summary>The height at the present width of the rectangle.</summary>
    public virtual float PreferredHeight => Font == null ? 0 : Break(Rect.Width).Height;

    /// <summary>Lines at the present width.</summary>
    public int LineCount => Font == null ? 0 : Break(Rect.Width).LineCount;

    /// <summary>The size that another text would take in this one's style, broken at a width; infinity for none.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity)
    {
        if (Font is not { } letters) return Vector2.Zero;
        measuring.Read(text, letters, Size, richText);
        measuring.Break(width, LineSpacing);
        return new Vector2(measuring.Width, measuring.Height);
    }

    /// <summary>Another text with a line feed wherever it would wrap here: typed letter by letter, no word jumps to the next line.</summary>
    public string WrapLines(string text)
    {
        if (Font is not { } letters || !wrap || Rect.Width <= 0) return text;
        measuring.Read(text, letters, Size, richText);
        measuring.Break(Rect.Width, LineSpacing);
        var wrapped = text;
        for (var i = measuring.LineCount - 1; i > 0; i--)
            if (measuring.Lines[i].Start is var start && text[start - 1] != '\n') wrapped = wrapped.Insert(start, "\n");
        return wrapped;
    }

    static readonly TextLayout measuring = new();

    /// <summary>The text itself or its measures have changed.</summary>
    void MarkText()
    {
        textMarked = true;
        MarkVertices();
        MarkLayout();
    }

    TextLayout Read()
    {
        if (!textMarked) return layout;
        textMarked = false;
        layout.Read(value, Font!, Size, richText);
        return layout;
    }

    TextLayout Break(float width)
    {
        Read().Break(wrap ? width : float.PositiveInfinity, LineSpacing);
        return layout;
    }

    private protected override void Inspect(Canvas canvas, bool moved)
    {
        shownOn = canvas;
        if (moved == resting)
        {
            resting = !moved;
            if (snapToPixels && resting) MarkMaterial();
        }
        if (generation != GlyphAtlas.Generation)
        {
            generation = GlyphAtlas.Generation;
            MarkVertices();
        }
        var wanted = canvas.PixelsPerUnit(Rect);
        if (wanted == sharpness || wanted is not { X: > 0, Y: > 0 }) return;
        // What appears somewhat smaller or larger than the canvas is probably popping up: it gets the letters that it will need at rest.
        if (sharpness == default && wanted.Y / canvas.PixelsPerOwnUnit is > 0.7f and < 1.4f) wanted *= canvas.PixelsPerOwnUnit / wanted.Y;
        // While it grows or shrinks a text is stretched; it is drawn anew when it rests or has become too coarse.
        var change = wanted.Y / sharpness.Y;
        if (moved && change is > 0.6f and < 1.4f && MathF.Abs(wanted.X / wanted.Y - sharpness.X / sharpness.Y) < 0.3f) return;
        sharpness = wanted;
        MarkVertices();
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        if (Font == null) return;
        placing = Arrange();
        TextQuads.Add(mesh, layout, placing, Color);
    }

    /// <summary>Breaks the lines for the present rectangle.</summary>
    TextPlacing Arrange()
    {
        var area = Rect.Area;
        Break(area.Width);
        var factor = shrink ? FindShrink(area.Size) : 1;
        var last = layout.LineCount - 1;
        if (!overflow)
            while (last > 0 && (layout.Lines[last].Baseline + layout.Lines[last].Height / 4) * factor > area.Height) last--;
        return new TextPlacing(area, align, sharpness == default ? Vector2.One : sharpness, factor, last);
    }

    /// <summary>How much smaller the text must be to fit; lines break anew for it.</summary>
    float FindShrink(Vector2 room)
    {
        var factor = 1f;
        if (!wrap) return Math.Clamp(room.X / Math.Max(layout.Width, 1), 0.3f, 1);
        while (factor > 0.4f && (layout.Height * factor > room.Y + 0.5f || layout.Width * factor > room.X + 0.5f))
        {
            factor -= 0.05f;
            layout.Break(room.X / factor, LineSpacing);
        }
        return factor;
    }

    private protected override bool HasHardEdges => false;

    private protected override void FinishMesh(MeshBuilder built)
    {
        if (OutlineWidth > 0 && Get<Outline>() is not { Enabled: true }) AddOutline(built, OutlineWidth, OutlineColor);
    }

    /// <summary>Puts the letters once more, with a line around them, below what the mesh holds.</summary>
    internal void AddOutline(MeshBuilder mesh, float width, Color color)
    {
        if (Font == null || width <= 0) return;
        letters.Clear();
        letters.Append(mesh);
        mesh.Clear();
        TextQuads.Add(mesh, layout, placing, Color, width, color);
        mesh.Append(letters);
    }

    private protected override void Write(Color tint)
    {
        var place = Rect.ToWorldMatrix;
        if (snapToPixels && resting && shownOn != null) place.Translation += shownOn.RestOfPixel(Rect.ToWorld(new Vector3(TextQuads.Corner(Rect.Area, align), 0)));
        if (splitVersion != MeshVersion) pieces.Split(Mesh);
        splitVersion = MeshVersion;
        pieces.Write(place, tint, OwnMaterial);
    }

    private protected override void FreePieces()
    {
        pieces.Free();
        splitVersion = -1;
    }

    private protected override void SetMask(DrawMask? mask) => pieces.SetMask(mask);

    internal override void AddTo(DrawList list)
    {
        if (IsShown) pieces.AddTo(list);
    }
}
