using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Paper that falls through its rectangle for ever, all in one mesh.</summary>
public sealed class Confetti : Graphic
{
    static readonly Color32[] papers = [HouseColours.Yellow, HouseColours.Red, Color.Parse("#16C2E0"), HouseColours.Paper, Color.Parse("#8BE36B"), Color.Parse("#FF9AD1"), Color.Parse("#F57A18")];
    static readonly Color32 ink = HouseColours.Ink;

    [Layout] int count = 90;
    [Layout] float flake = 17;

    Flake[] _flakes = [];
    float _time;

    protected override void OnCreate()
    {
        Touchable = false;
        _flakes = new Flake[count];
        for (var i = 0; i < count; i++)
            _flakes[i] = new Flake(Rng.Range(0f, 1f), Rng.Range(0f, 1f), Rng.Range(90f, 160f), Rng.Range(120f, 300f) * (i % 2 == 0 ? 1 : -1), flake * Rng.Range(0.6f, 1.4f));
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        MarkVertices();
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        var area = Rect.Area;
        var height = area.Height + flake * 4;
        for (var i = 0; i < _flakes.Length; i++)
        {
            var (x, y, speed, turn, size) = _flakes[i];
            var fallen = (y * height + _time * speed) % height;
            var middle = new Vector2(area.X + x * area.Width + MathF.Sin(_time * 1.7f + i) * 14, area.Top + flake * 2 - fallen);
            var (sin, cos) = MathF.SinCos(_time * turn * MathF.PI / 180 + i);
            // Turning over, it shows its edge.
            var across = new Vector2(cos, sin) * size / 2;
            var along = new Vector2(-sin, cos) * size * 0.3f * (0.35f + 0.65f * MathF.Abs(MathF.Sin(_time * 3 + i * 1.3f)));
            AddFlake(mesh, middle, across * 1.25f, along * 1.5f, ink);
            AddFlake(mesh, middle, across, along, papers[i % papers.Length]);
        }
    }

    static void AddFlake(MeshBuilder mesh, Vector2 middle, Vector2 across, Vector2 along, Color32 color)
    {
        var first = mesh.Add(middle - across - along, color, Vector2.Zero);
        mesh.Add(middle - across + along, color, Vector2.Zero);
        mesh.Add(middle + across + along, color, Vector2.Zero);
        mesh.Add(middle + across - along, color, Vector2.Zero);
        var triangles = mesh.Triangles.Length;
        mesh.AddTriangle(first, first + 1, first + 2);
        mesh.AddTriangle(first + 2, first + 3, first);
        mesh.AddRim(Vector2.One, triangles);
    }

    readonly record struct Flake(float X, float Y, float Speed, float Turn, float Size);
}
