using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A cheap outline for texts: an enlarged copy of each letter behind it.</summary>
public sealed class LightOutline : Component, IUiComponent, IMeshModifier
{
    static readonly List<Vertex> _srcVerticesCache = [];
    static readonly List<Vertex> _dstVerticesCache = [];

    [Layout] bool removeDegenerate = false;
    [Layout] float outerScale = 1.15f;

    /// <summary>A second, smaller copy.</summary>
    [Layout] bool innerEnabled = false;

    [Layout] float innerScale = 0.85f;
    [Layout] Color color = Color.Black;

    /// <summary>Seen when the text is next built.</summary>
    public Color effectColor
    {
        set => color = value;
    }

    public void Modify(MeshBuilder mesh)
    {
        _srcVerticesCache.Clear();
        mesh.GetTriangleList(_srcVerticesCache);
        if (removeDegenerate) DegenerateQuadRemover.Process(_srcVerticesCache);
        Process(_dstVerticesCache, _srcVerticesCache, color, innerEnabled, outerScale, innerScale);
        mesh.SetTriangleList(_dstVerticesCache);
    }

    public static void Process(List<Vertex> dst, List<Vertex> src, Color32 color, bool innerEnabled, float outerScale, float innerScale)
    {
        dst.Clear();
        for (var quad = 0; quad + 6 <= src.Count; quad += 6)
        {
            var center = (src[quad].Position + src[quad + 2].Position) / 2;
            for (var i = 0; i < 6; i++) dst.Add(ScaleLetter(src[quad + i], center.X, center.Y, outerScale, color));
            if (innerEnabled)
                for (var i = 0; i < 6; i++) dst.Add(ScaleLetter(src[quad + i], center.X, center.Y, innerScale, color));
            for (var i = 0; i < 6; i++) dst.Add(src[quad + i]);
        }
    }

    public static Vertex ScaleLetter(Vertex vertex, float centerX, float centerY, float scale, Color32 color)
    {
        var place = vertex.Position;
        return vertex with
        {
            Position = new Vector3(centerX + (place.X - centerX) * scale, centerY + (place.Y - centerY) * scale, place.Z),
            Color = color,
        };
    }
}
