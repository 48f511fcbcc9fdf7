/*
 * Builds the board's outline as one flat mesh of two coloured rings. Draw makes the mesh at its
 * first call and fills the same one again when the board changes its size.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The line around the board, flat on the ground.</summary>
public sealed class BattleStageFrame : Component
{
    [Layout] Color line = Color.White;
    [Layout] Color edge = Color.Black;

    /// <summary>In the world.</summary>
    [Layout] float lineWidth = 0.07f, edgeWidth = 0.14f;

    public void Draw(int sizeX, int sizeY)
    {
        // Half a cell beyond the outer centres is the board's rim. The two x values are sorted
        // because the board may be mirrored in the world.
        var (a, b) = (BattleUtil.ToWorldX(-0.5f), BattleUtil.ToWorldX(sizeX - 0.5f));
        var (low, high) = (new Vector2(MathF.Min(a, b), BattleUtil.ToWorldZ(sizeY - 0.5f)), new Vector2(MathF.Max(a, b), BattleUtil.ToWorldZ(-0.5f)));
        var builder = new MeshBuilder();
        // Both rings begin at the rim and lie at height 0, so the wider one goes in first and the
        // line covers its inner half.
        AddRing(0, edgeWidth, edge);
        AddRing(0, lineWidth, line);
        var renderer = Get<MeshRenderer>()!;
        renderer.Mesh ??= new Mesh();
        renderer.Mesh.Set(builder);

        void AddRing(float from, float to, Color32 color)
        {
            var first = builder.VertexCount;
            foreach (var distance in (ReadOnlySpan<float>)[from, to])
            {
                var (min, max) = (low - new Vector2(distance), high + new Vector2(distance));
                foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(min.X, min.Y), (min.X, max.Y), (max.X, max.Y), (max.X, min.Y)]) builder.Add(new Vector3(x, 0, z), color, default);
            }
            for (var i = 0; i < 4; i++)
            {
                // Inner corners come first, outer ones 4 later. The modulo closes the ring: side 3
                // joins corner 3 to corner 0.
                var (here, next) = (first + i, first + (i + 1) % 4);
                builder.AddTriangle(here, here + 4, next + 4);
                builder.AddTriangle(next + 4, next, here);
            }
        }
    }
}
