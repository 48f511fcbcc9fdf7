using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Something flat before a camera, whose picture is 2 high around its middle.</summary>
public sealed class ScreenShape : MeshRenderer
{
    const int LineCount = 84;
    const float Far = 4;

    static readonly Color32 Yellow = new(255, 210, 31);

    readonly MeshBuilder builder = new();

    /// <summary>All of the picture.</summary>
    public void Cover(float aspect)
    {
        builder.Clear();
        builder.AddQuad(new Area(-aspect - 0.1f, -1.1f, 2 * aspect + 0.2f, 2.2f), new Area(0, 0, 1, 1), Color32.White);
        Show();
    }

    /// <summary>Wedges that run from the edge towards a point, other ones every time.</summary>
    /// <param name="hole">Around the point, of half the picture's height.</param>
    public void PointAt(Vector2 place, float hole, bool isColoured)
    {
        builder.Clear();
        for (var i = 0; i < LineCount; i++)
        {
            var angle = (i + Rng.Value * 0.8f) * MathF.Tau / LineCount;
            var half = Rng.Range(0.005f, 0.022f);
            var color = isColoured && Rng.Range(0, 7) == 0 ? Yellow : Color32.White;
            builder.AddTriangle(Corner(angle, hole * Rng.Range(0.85f, 1.7f)), Corner(angle - half, Far), Corner(angle + half, Far));

            int Corner(float at, float distance) => builder.Add(place + distance * new Vector2(MathF.Cos(at) * 1.25f, MathF.Sin(at)), color, default);
        }
        Show();
    }

    void Show()
    {
        Mesh ??= new Mesh();
        Mesh.Set(builder);
    }
}
