using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Takes quads without width out of a mesh, such as the blanks of a text.</summary>
public sealed class DegenerateQuadRemover : Component, IUiComponent, IMeshModifier
{
    static readonly List<Vertex> _verticesCache = [];

    public void Modify(MeshBuilder mesh)
    {
        _verticesCache.Clear();
        mesh.GetTriangleList(_verticesCache);
        Process(_verticesCache);
        mesh.SetTriangleList(_verticesCache);
    }

    /// <summary>The list holds whole quads of six vertices; order is kept.</summary>
    public static void Process(List<Vertex> vertices)
    {
        var kept = 0;
        for (var quad = 0; quad + 6 <= vertices.Count; quad += 6)
        {
            var hasWidth = vertices[quad].Position != vertices[quad + 1].Position;
            for (var i = 0; i < 6; i++) vertices[kept + i] = vertices[quad + i];
            if (hasWidth) kept += 6;
        }
        vertices.RemoveRange(kept, vertices.Count - kept);
    }

    public void Dump()
    {
        var text = DebugUtil.GetSB().Append("[DegenerateQuadRemover.Dump()]\n");
        for (var i = 0; i < _verticesCache.Count; i++)
        {
            var place = _verticesCache[i].Position;
            text.Append($"\t{i}\t({place.X}, {place.Y}, {place.Z})\n");
        }
    }
}
