using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Meshes that a camera draws on top of everything else it sees, in the order in which they were added.</summary>
public sealed class CommandList
{
    readonly List<Command> commands = [];

    public void Clear() => commands.Clear();

    /// <param name="mesh">Read when the camera draws.</param>
    /// <param name="toWorld">Its place.</param>
    /// <param name="material">The default one if null.</param>
    /// <param name="subMesh">Which of its parts.</param>
    /// <param name="texture">For this command alone; that of the material if null.</param>
    public void Draw(Mesh mesh, in Matrix4x4 toWorld, Material? material = null, int subMesh = 0, Texture? texture = null) =>
        commands.Add(new Command(mesh, toWorld, material, subMesh, texture));

    internal void DrawAll(DrawList list)
    {
        for (var i = 0; i < commands.Count; i++)
        {
            var (mesh, toWorld, material, subMesh, texture) = commands[i];
            if (!mesh.Gone && subMesh < mesh.SubMeshCount) MeshRenderer.Write(list, mesh, subMesh, toWorld, material, texture, Color.White);
        }
    }

    readonly record struct Command(Mesh Mesh, Matrix4x4 ToWorld, Material? Material, int SubMesh, Texture? Texture);
}
