using System.Numerics;

namespace Engine;

/// <summary>Position, rotation and scale of an object, local and in the world. x right, y up, z away from the viewer.</summary>
public class Placement : Component
{
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    bool changed = true;
    int version;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            MarkChanged();
        }
    }

    [Layout]
    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            MarkChanged();
        }
    }

    [Layout]
    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            MarkChanged();
        }
    }

    /// <summary>Degrees, applied about z, then x, then y; read back within 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => Geometry.ToAngles(rotation);
        set => LocalRotation = Geometry.FromAngles(value);
    }

    public Vector3 Position
    {
        get => ToWorldMatrix.Translation;
        set => LocalPosition = Above is { } above ? above.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Above is { } above ? above.Rotation * rotation : rotation;
        set => LocalRotation = Above is { } above ? Quaternion.Inverse(above.Rotation) * value : value;
    }

    public Vector3 Angles
    {
        get => Geometry.ToAngles(Rotation);
        set => Rotation = Geometry.FromAngles(value);
    }

    /// <summary>The scales along the way multiplied.</summary>
    public Vector3 WorldScale => Above is { } above ? above.WorldScale * scale : scale;

    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = Geometry.Between(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = Geometry.Between(Vector3.UnitY, value);
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Geometry.Between(Vector3.UnitZ, value);
    }

    public Matrix4x4 ToWorldMatrix
    {
        get
        {
            if (changed) Compute();
            return toWorld;
        }
    }

    public Matrix4x4 ToLocalMatrix => Geometry.Invert(ToWorldMatrix);

    Matrix4x4 ToParentMatrix
    {
        get
        {
            var local = Matrix4x4.CreateFromQuaternion(rotation);
            local.M11 *= scale.X;
            local.M12 *= scale.X;
            local.M13 *= scale.X;
            local.M21 *= scale.Y;
            local.M22 *= scale.Y;
            local.M23 *= scale.Y;
            local.M31 *= scale.Z;
            local.M32 *= scale.Z;
            local.M33 *= scale.Z;
            local.Translation = LocalPosition;
            return local;
        }
    }

    /// <summary>Another number whenever the place in the world may have changed since it was last asked for.</summary>
    public int WorldVersion
    {
        get
        {
            if (changed) Compute();
            return version;
        }
    }

    /// <summary>That of the parent, kept here: thousands of moving things find it without looking at their objects.</summary>
    internal Placement? Above { get; set; }

    internal bool HasChildren { get; set; }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, ToWorldMatrix);

    public Vector3 ToLocal(Vector3 point) => Vector3.Transform(point, ToLocalMatrix);

    /// <summary>Turned, neither moved nor scaled.</summary>
    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    /// <summary>Turned and scaled, not moved.</summary>
    public Vector3 VectorToWorld(Vector3 vector) => Vector3.TransformNormal(vector, ToWorldMatrix);

    public Vector3 VectorToLocal(Vector3 vector) => Vector3.TransformNormal(vector, ToLocalMatrix);

    /// <summary>Moves along the own axes.</summary>
    public void Move(Vector3 way) => Position += DirectionToWorld(way);

    public void Turn(Vector3 angles) => LocalRotation = rotation * Geometry.FromAngles(angles);

    /// <summary>Turns the forward axis towards a point, the up axis as near to the given one as it goes.</summary>
    public void LookAt(Vector3 point, Vector3? up = null) =>
        Rotation = Geometry.Looking(point - Position, up ?? Vector3.UnitY);

    /// <summary>Into the coordinates of another one. From below it the way is known even while all of it is folded to nothing.</summary>
    internal Matrix4x4 MatrixTo(Placement other)
    {
        var way = Matrix4x4.Identity;
        for (var place = this; place != null; place = place.Above)
        {
            if (place == other) return way;
            way *= place.ToParentMatrix;
        }
        return way * other.ToLocalMatrix;
    }

    internal readonly record struct WorldState(Vector3 Position, Quaternion Rotation, Vector3 Scale);

    internal WorldState Capture() => new(Position, Rotation, WorldScale);

    internal void Restore(WorldState state)
    {
        Rotation = state.Rotation;
        var above = Above?.WorldScale ?? Vector3.One;
        LocalScale = new Vector3(
            above.X == 0 ? scale.X : state.Scale.X / above.X,
            above.Y == 0 ? scale.Y : state.Scale.Y / above.Y,
            above.Z == 0 ? scale.Z : state.Scale.Z / above.Z);
        Position = state.Position;
    }

    internal virtual void Take(Placement other)
    {
        rotation = other.rotation;
        scale = other.scale;
        LocalPosition = other.LocalPosition;
        MarkChanged();
    }

    internal void MarkChanged()
    {
        if (CanvasBlock.AnyThere) CanvasBlock.Disturb(Object.Parent);
        Spread();
    }

    /// <summary>Whoever has not been asked since the last change needs no second mark, nor does anything below.</summary>
    void Spread()
    {
        if (changed) return;
        changed = true;
        if (!HasChildren) return;
        foreach (var child in Object.Children) child.Placement.Spread();
    }

    void Compute()
    {
        toWorld = Above is { } above ? ToParentMatrix * above.ToWorldMatrix : ToParentMatrix;
        changed = false;
        version++;
    }
}
