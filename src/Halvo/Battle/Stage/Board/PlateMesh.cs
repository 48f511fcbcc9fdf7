using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Parts of one picture on the ground or leaning towards the camera of a battle, as one mesh.</summary>
public sealed class PlateMesh : Component
{
    static readonly MeshBuilder builder = new();

    /// <summary>Pixels of the whole picture.</summary>
    [Layout] Vector2 sheet = Vector2.One;

    [Layout] readonly List<Plate> plates = [];

    protected override void OnCreate()
    {
        builder.Clear();
        foreach (var plate in plates) Add(plate);
        var mesh = new Mesh();
        mesh.Set(builder);
        Get<MeshRenderer>()!.Mesh = mesh;
    }

    void Add(Plate plate)
    {
        var up = plate.stands ? BattleCameraController.GetBillboardVector(plate.size.Y) : new Vector3(0, 0, plate.size.Y);
        var foot = new Vector3(plate.at.X - plate.size.X / 2, 0, plate.at.Y) + BattleCameraController.GetBillboardVector(plate.lift);
        var right = new Vector3(plate.size.X, 0, 0);
        // A hair inside, so that nothing of the neighbours shines through.
        var (low, high) = ((plate.part.Min + new Vector2(0.5f)) / sheet, (plate.part.Max - new Vector2(0.5f)) / sheet);
        var first = builder.Add(foot, Color32.White, new Vector2(low.X, 1 - high.Y));
        builder.Add(foot + up, Color32.White, new Vector2(low.X, 1 - low.Y));
        builder.Add(foot + up + right, Color32.White, new Vector2(high.X, 1 - low.Y));
        builder.Add(foot + right, Color32.White, new Vector2(high.X, 1 - high.Y));
        builder.AddTriangle(first, first + 1, first + 2);
        builder.AddTriangle(first + 2, first + 3, first);
    }

    public sealed class Plate
    {
        /// <summary>The middle of the edge that is nearest to the viewer, on the ground.</summary>
        [Layout] public Vector2 at;

        [Layout] public Vector2 size;

        /// <summary>In pixels from the upper left corner of the picture: x, y, width, height.</summary>
        [Layout] public Area part;

        [Layout] public bool stands;

        /// <summary>How far above its foot a leaning plate begins.</summary>
        [Layout] public float lift;
    }
}
