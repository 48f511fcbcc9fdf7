using Engine;

namespace Halvo;

/// <summary>Covers its rectangle with a picture that repeats in its own size. The picture must be marked as tiled in the content.</summary>
public sealed class PatternImage : RawImage
{
    protected override void BuildMesh(MeshBuilder mesh)
    {
        if (Texture is not { } tile) return;
        mesh.AddQuad(Rect.Area, new Area(0, 0, Rect.Width / tile.Width, Rect.Height / tile.Height), Color);
    }
}
