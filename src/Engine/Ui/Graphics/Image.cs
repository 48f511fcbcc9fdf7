using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a sprite stretched over its rectangle; edges of the sprite keep their size. Without a sprite it shows nothing,
/// or a rectangle in its colour if it is <see cref="Plain"/>.
/// </summary>
[PageElement]
public class Image : Graphic, ILayoutSize
{
    Sprite? sprite;
    int builtSprite = -1;
    bool plain;
    FillFrom fillFrom;
    float fill = 1;

    /// <summary>Null again once it has gone.</summary>
    [Layout]
    public virtual Sprite? Sprite
    {
        get => sprite.OrNull();
        set
        {
            if (sprite == value) return;
            var before = sprite.OrNull();
            sprite = value;
            MarkVertices();
            if (before?.Texture != value?.Texture) MarkMaterial();
            if (Enabled && Object is { ActiveInHierarchy: true }) value?.Texture.ReadAhead();
            if (before?.Size != value?.Size) MarkLayout();
        }
    }

    [Layout]
    public bool Plain
    {
        get => plain;
        set
        {
            if (plain == value) return;
            plain = value;
            MarkVertices();
        }
    }

    /// <summary>Makes a gauge of the image: the part of it next to this edge shows.</summary>
    [Layout]
    public FillFrom FillFrom
    {
        get => fillFrom;
        set
        {
            if (fillFrom == value) return;
            fillFrom = value;
            MarkVertices();
        }
    }

    /// <summary>How much of a gauge shows, 0 to 1.</summary>
    [Layout]
    public float Fill
    {
        get => fill;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (fill == value) return;
            fill = value;
            if (fillFrom != FillFrom.None) MarkVertices();
        }
    }

    public override Texture? MainTexture => Sprite?.Texture;

    /// <summary>The size of the sprite in canvas units.</summary>
    public Vector2 NativeSize => Sprite is { } shown ? shown.Size * 100 / shown.PixelsPerUnit : Vector2.Zero;

    public float PreferredWidth => NativeSize.X;

    public float PreferredHeight => NativeSize.Y;

    /// <summary>Gives the rectangle the size of the sprite.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null) Rect.Size = NativeSize;
    }

    private protected override void Inspect(Canvas canvas, bool moved)
    {
        if (sprite != null && builtSprite != SpriteState) MarkVertices();
    }

    /// <summary>Another number when the sprite has gone or got another shape.</summary>
    int SpriteState => sprite is { Gone: false } ? sprite.Version : -2;

    protected override void BuildMesh(MeshBuilder mesh)
    {
        builtSprite = SpriteState;
        if (Rect.Size is not { X: > 0, Y: > 0 } || fillFrom != FillFrom.None && fill <= 0) return;
        if (Sprite is not { } shown)
        {
            if (plain) SlicedQuad.Add(mesh, Cut(Rect.Area), Rect.Area, new Area(0, 0, 1, 1), default, default, Color);
            return;
        }
        var border = shown.Border;
        var scale = 100 / shown.PixelsPerUnit;
        var (width, height) = (shown.Texture.Width, shown.Texture.Height);
        SlicedQuad.Add(
            mesh, Cut(Rect.Area), Rect.Area, shown.Uv,
            new Border(border.Left * scale, border.Bottom * scale, border.Right * scale, border.Top * scale),
            new Border(border.Left / width, border.Bottom / height, border.Right / width, border.Top / height),
            Color);
    }

    Area Cut(Area area) => fillFrom switch
    {
        FillFrom.Left => area with { Width = area.Width * fill },
        FillFrom.Right => area with { X = area.Right - area.Width * fill, Width = area.Width * fill },
        FillFrom.Bottom => area with { Height = area.Height * fill },
        FillFrom.Top => area with { Y = area.Top - area.Height * fill, Height = area.Height * fill },
        _ => area,
    };
}
