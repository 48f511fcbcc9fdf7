using System.Numerics;

namespace Engine;

/// <summary>Shows a texture, or a part of it, stretched over its rectangle. Nothing without a texture.</summary>
[PageElement]
public class RawImage : Graphic, ILayoutSize
{
    Texture? texture;
    Area uv = new(0, 0, 1, 1);

    [Layout]
    public Texture? Texture
    {
        get => texture.OrNull();
        set
        {
            if (texture == value) return;
            texture = value;
            MarkAll();
        }
    }

    /// <summary>The part of the texture that shows, 0 to 1; beyond that it repeats if the texture does.</summary>
    [Layout]
    public Area Uv
    {
        get => uv;
        set
        {
            if (uv == value) return;
            uv = value;
            MarkVertices();
        }
    }

    public override Texture? MainTexture => Texture;

    public Vector2 NativeSize => Texture is { } shown ? new Vector2(shown.Width, shown.Height) * uv.Size : Vector2.Zero;

    public float PreferredWidth => NativeSize.X;

    public float PreferredHeight => NativeSize.Y;

    public void SetNativeSize()
    {
        if (Texture != null) Rect.Size = NativeSize;
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        if (Texture != null && Rect.Size is { X: > 0, Y: > 0 }) mesh.AddQuad(Rect.Area, uv, Color);
    }
}
