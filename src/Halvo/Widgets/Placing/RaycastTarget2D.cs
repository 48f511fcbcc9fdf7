using Engine;

namespace Halvo;

/// <summary>Draws nothing and costs nothing, but catches touches over its rectangle.</summary>
public sealed class RaycastTarget2D : Graphic
{
    public override void MarkMaterial() { }

    public override void MarkVertices() { }

    protected override void BuildMesh(MeshBuilder mesh) { }
}
