using System.Numerics;

namespace Engine;

/// <summary>A graphic or collider under a pointer, and where in the world it was met.</summary>
public readonly record struct PointerHit(Component Component, Vector3 Position, Camera? Camera)
{
    public SceneObject Object => Component.Object;
}
