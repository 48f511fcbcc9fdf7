using System.Numerics;

namespace Engine;

/// <summary>An upright box in the world.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>The box around a rectangle that is moved into the world.</summary>
    public static Box Around(in Area area, in Matrix4x4 toWorld)
    {
        var center = Vector3.Transform(new Vector3(area.Center, 0), toWorld);
        var half = Vector3.Abs(new Vector3(toWorld.M11, toWorld.M12, toWorld.M13)) * (area.Width / 2)
            + Vector3.Abs(new Vector3(toWorld.M21, toWorld.M22, toWorld.M23)) * (area.Height / 2);
        return new Box(center - half, center + half);
    }
}
