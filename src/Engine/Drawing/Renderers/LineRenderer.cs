using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>A band through two or more points, facing the viewer. Its material's texture runs along it and can be scrolled.</summary>
public class LineRenderer : WorldRenderer
{
    readonly List<Vector3> points = [];

    /// <summary>Through these points, in the object's own coordinates.</summary>
    public IReadOnlyList<Vector3> Points => points;

    [Layout]
    public float Width { get; set; } = 0.1f;

    /// <summary>Width at the end; that of the start unless set.</summary>
    [Layout]
    public float? EndWidth { get; set; }

    [Layout]
    public Color Color { get; set; } = Color.White;

    /// <summary>Colour at the end; that of the start unless set.</summary>
    [Layout]
    public Color? EndColor { get; set; }

    /// <summary>World units after which the texture repeats; 0 = it is stretched over the whole line.</summary>
    [Layout]
    public float TextureLength { get; set; }

    public override Box Bounds
    {
        get
        {
            if (points.Count == 0) return new Box(Placement.Position, Placement.Position);
            var matrix = Placement.ToWorldMatrix;
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (var point in points)
            {
                var place = Vector3.Transform(point, matrix);
                (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
            }
            var half = new Vector3(MathF.Max(Width, EndWidth ?? 0) / 2);
            return new Box(min - half, max + half);
        }
    }

    public void SetPoints(ReadOnlySpan<Vector3> places)
    {
        points.Clear();
        foreach (var place in places) points.Add(place);
    }

    protected internal override void Draw(DrawList list)
    {
        var count = points.Count;
        if (count < 2) return;
        var material = SharedMaterial;
        var texture = material?.MainTexture ?? Texture.White;
        var matrix = Placement.ToWorldMatrix;
        var length = 0f;
        for (var i = 1; i < count; i++) length += Vector3.Distance(Vector3.Transform(points[i - 1], matrix), Vector3.Transform(points[i], matrix));
        if (length <= 0 || texture.Gone) return;
        list.Take(texture, material, null, MaskMode.None, count * 2, (count - 1) * 6, out var vertices, out var indices, out var first);
        var passed = 0f;
        var before = Vector3.Transform(points[0], matrix);
        for (var i = 0; i < count; i++)
        {
            var here = Vector3.Transform(points[i], matrix);
            passed += Vector3.Distance(before, here);
            var part = passed / length;
            var side = Side(i, matrix, list.View) * (float.Lerp(Width, EndWidth ?? Width, part) / 2);
            var tint = ((Color32)Color.Lerp(Color, EndColor ?? Color, part)).Premultiplied;
            var along = TextureLength > 0 ? passed / TextureLength : part;
            vertices[i * 2] = new Vertex(here + side, tint, new Vector2(along, 1) * texture.UvScale + texture.UvOffset);
            vertices[i * 2 + 1] = new Vertex(here - side, tint, new Vector2(along, 0) * texture.UvScale + texture.UvOffset);
            before = here;
        }
        for (var i = 0; i < count - 1; i++)
        {
            var corner = first + i * 2;
            ReadOnlySpan<int> band = [corner, corner + 2, corner + 3, corner + 3, corner + 1, corner];
            band.CopyTo(indices[(i * 6)..]);
        }
    }

    /// <summary>Across the line at a point, seen from the viewer; longer at bends, so that the band keeps its width.</summary>
    Vector3 Side(int index, in Matrix4x4 matrix, View view)
    {
        var here = Vector3.Transform(points[index], matrix);
        var back = index == 0 ? Vector3.Zero : Unit(here - Vector3.Transform(points[index - 1], matrix));
        var ahead = index == points.Count - 1 ? Vector3.Zero : Unit(Vector3.Transform(points[index + 1], matrix) - here);
        if (back == Vector3.Zero) back = ahead;
        if (ahead == Vector3.Zero) ahead = back;
        var across = Unit(Vector3.Cross(view.Forward, Unit(back + ahead)));
        var bend = Vector3.Dot(across, Unit(Vector3.Cross(view.Forward, ahead)));
        return across / MathF.Max(bend, 0.5f);
    }

    static Vector3 Unit(Vector3 way) => way.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(way);
}
