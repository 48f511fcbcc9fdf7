using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Lines between spots, with soft edges and a colour at each end. They can grow out of their beginnings.</summary>
public sealed class FactionMapViewLineManager : Graphic
{
    readonly List<LinePoint> _linePoints = [];

    [Layout] float antialiasWidth = 2;
    [Layout] float antialiasAlpha = 0.2f;
    [Layout] float width = 8;

    /// <summary>How much of each line shows, 0 to 1.</summary>
    public float progress
    {
        get;
        set
        {
            field = value;
            MarkVertices();
        }
    } = 1;

    public bool isLineActive => Object.Active;

    public void SetLineActive(bool isActive) => Object.Active = isActive;

    public void Clear()
    {
        _linePoints.Clear();
        MarkVertices();
    }

    public void AddLine(LinePoint start, LinePoint end)
    {
        _linePoints.Add(start);
        _linePoints.Add(end);
        MarkVertices();
    }

    public void SwapLineColor(Color before, Color after)
    {
        for (var i = 0; i < _linePoints.Count; i++)
            if ((Color32)_linePoints[i].color == (Color32)before) _linePoints[i] = _linePoints[i] with { color = after };
        MarkVertices();
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        for (var i = 0; i + 1 < _linePoints.Count; i += 2) Draw(mesh, _linePoints[i], _linePoints[i + 1]);
    }

    /// <summary>A solid body, and on each side a fringe that fades.</summary>
    void Draw(MeshBuilder mesh, LinePoint start, LinePoint end)
    {
        var way = end.position - start.position;
        if (way == Vector2.Zero) return;
        var across = Vector2.Normalize(new Vector2(way.Y, -way.X));
        var (half, fringe) = (across * width / 2, across * antialiasWidth / 2);
        var a = AddEnd(mesh, start.position, start.color, half, fringe);
        var b = AddEnd(mesh, start.position + way * System.Math.Clamp(progress, 0, 1), end.color, half, fringe);
        for (var side = 0; side < 3; side++)
        {
            mesh.AddTriangle(a + side, b + side, a + side + 1);
            mesh.AddTriangle(b + side + 1, a + side + 1, b + side);
        }
    }

    /// <summary>Four corners across the line, and the number of the first.</summary>
    int AddEnd(MeshBuilder mesh, Vector2 place, Color color, Vector2 half, Vector2 fringe)
    {
        var (body, edge, uv) = (color * Color, color.WithAlpha(color.A * antialiasAlpha), new Vector2(0.5f));
        var first = mesh.Add(place + half + fringe, edge, uv);
        mesh.Add(place + half, body, uv);
        mesh.Add(place - half, body, uv);
        mesh.Add(place - half - fringe, edge, uv);
        return first;
    }

    public readonly record struct LinePoint(Vector2 position, Color color);
}
