using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A cone of light that wanders over the board.</summary>
public sealed class BattleSpotLight : Component, IPerFrameUpdatableComponent
{
    [Layout] SpriteRenderer? cone = null!;

    /// <summary>How soon it slows down, and how strongly it is pushed about.</summary>
    [Layout] float damping = 0, accel = 0;

    Vector3 _target, _velocity, _min, _max;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => cone == null;

    /// <summary>A light covers much of the screen: what lies beside it is not drawn.</summary>
    protected override void OnCreate()
    {
        var (size, top) = (cone!.Sprite!.Size, cone.Sprite.Size.X * 0.06f);
        var middle = size.X / 2;
        cone.Sprite = new Sprite(cone.Sprite.Texture, cone.Sprite.TextureRect, cone.Sprite.Pivot, cone.Sprite.PixelsPerUnit);
        cone.Sprite.SetGeometry([Vector2.Zero, new(middle - top, size.Y), new(middle + top, size.Y), new(size.X, 0)], [0, 1, 2, 2, 3, 0]);
    }

    public void Setup(Vector3 position, float xMin, float xMax, float zMin, float zMax)
    {
        Placement.LocalPosition = position;
        (_target, _min, _max) = (position with { Y = 0 }, new Vector3(xMin, 0, zMin), new Vector3(xMax, 0, zMax));
        cone!.Order = BattleStage.SortingOrder.SpotLight;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        Placement.LocalRotation = Geometry.Between(-Vector3.UnitY, _target - Placement.LocalPosition);
        _velocity *= MathF.Exp(-damping * deltaTime);
        var push = accel * deltaTime;
        _velocity += new Vector3(Rng.Range(-push, push), 0, Rng.Range(-push, push));
        _target += _velocity;
        _velocity.X = Turn(_velocity.X, _target.X, _min.X, _max.X);
        _velocity.Z = Turn(_velocity.Z, _target.Z, _min.Z, _max.Z);
    }

    public void Dispose() => cone = null;

    /// <summary>Back to where it may shine.</summary>
    static float Turn(float speed, float place, float min, float max) => place < min ? MathF.Abs(speed) : place > max ? -MathF.Abs(speed) : speed;
}
