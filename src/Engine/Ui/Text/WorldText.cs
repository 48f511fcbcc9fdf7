using System.Numerics;

namespace Engine;

/// <summary>A text in the world, sorted by order like a sprite. Sizes are those of canvases: 100 to a unit of the world.</summary>
public class WorldText : Renderable
{
    const float UnitsPerWorld = 100;

    static readonly MeshBuilder mesh = new();

    readonly TextLayout layout = new();
    readonly TextPieces pieces = new();
    string value = "";
    Font? font;
    float size = 24;
    float width;
    float outline;
    Color color = Color.White;
    Color outlineColor = Color.Black;
    Align align = Align.Center;
    bool richText = true;
    bool marked = true;
    int writtenPlace = -1;
    int generation = -1;
    float sharpness;
    float seenSharpness;

    [Layout("text")]
    public string Value
    {
        get => value;
        set => Set(ref this.value, value ?? "");
    }

    [Layout]
    public Font? Font
    {
        get => (font ?? Engine.Font.Main).OrNull();
        set => Set(ref font, value);
    }

    [Layout("fontSize")]
    public float Size
    {
        get => size;
        set => Set(ref size, value);
    }

    /// <summary>Lines end here; 0 = only at line feeds.</summary>
    [Layout]
    public float Width
    {
        get => width;
        set => Set(ref width, value);
    }

    [Layout]
    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    /// <summary>Which point of the text stands at the place of the object.</summary>
    [Layout]
    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    [Layout]
    public bool RichText
    {
        get => richText;
        set => Set(ref richText, value);
    }

    /// <summary>Full width of the line under the letters; half of it shows.</summary>
    [Layout("outline")]
    public float OutlineWidth
    {
        get => outline;
        set => Set(ref outline, value);
    }

    [Layout]
    public Color OutlineColor
    {
        get => outlineColor;
        set => Set(ref outlineColor, value);
    }

    /// <summary>In units of the world, without the scale of the object.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            if (Font is not { } letters) return Vector2.Zero;
            layout.Read(value, letters, size, richText);
            layout.Break(width > 0 ? width : float.PositiveInfinity, 1);
            return new Vector2(layout.Width, layout.Height) / UnitsPerWorld;
        }
    }

    protected internal override void Draw(DrawList list)
    {
        Update(list.Camera);
        pieces.AddTo(list);
    }

    void Update(Camera? camera)
    {
        var matrix = Matrix4x4.CreateScale(1 / UnitsPerWorld) * Placement.ToWorldMatrix;
        var wanted = FindSharpness(camera, matrix);
        // While the distance changes the letters are stretched; they are drawn anew when it rests or they have become too coarse.
        if (wanted != sharpness && (wanted == seenSharpness || sharpness == 0 || wanted / sharpness is < 0.7f or > 1.4f)) (sharpness, marked) = (wanted, true);
        seenSharpness = wanted;
        if (!marked && writtenPlace == Placement.WorldVersion && generation == GlyphAtlas.Generation) return;
        (marked, writtenPlace, generation) = (false, Placement.WorldVersion, GlyphAtlas.Generation);
        mesh.Clear();
        if (Font != null && sharpness > 0)
        {
            var extent = PreferredSize * UnitsPerWorld;
            var box = new Area(-extent.X * align.Across(), -extent.Y * align.Up(), extent.X, extent.Y);
            var placing = new TextPlacing(box, align, new Vector2(sharpness), 1, layout.LineCount);
            if (outline > 0) TextQuads.Add(mesh, layout, placing, color, outline, outlineColor);
            TextQuads.Add(mesh, layout, placing, color);
            GlyphAtlas.Flush();
        }
        pieces.Split(mesh);
        pieces.Write(matrix, Color.White, null);
    }

    static float FindSharpness(Camera? camera, in Matrix4x4 matrix)
    {
        var scale = new Vector3(matrix.M21, matrix.M22, matrix.M23).Length();
        if (camera == null) return scale * InterfacePart.Sharpness;
        var pixels = camera.TargetSize.Y / 2 * (camera.Target?.Fineness ?? InterfacePart.Sharpness);
        if (!camera.Perspective) return scale * pixels / camera.HalfHeight;
        var depth = Vector3.Dot(matrix.Translation - camera.Placement.Position, camera.Placement.Forward);
        return depth <= 0 ? 0 : scale * pixels / (depth * System.MathF.Tan(camera.FieldOfView * System.MathF.PI / 360));
    }

    void Set<T>(ref T field, T set)
    {
        if (System.Collections.Generic.EqualityComparer<T>.Default.Equals(field, set)) return;
        field = set;
        marked = true;
    }
}
