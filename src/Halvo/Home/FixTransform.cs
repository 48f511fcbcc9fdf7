using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Keeps an object as large as it was made, however its parents grow.</summary>
public sealed class FixTransform : Component
{
    [Layout] bool isUpdate = false;
    [Layout] bool isLateUpdate = false;

    Vector3 defaultScale = Vector3.One;

    public void Setup() => defaultScale = Placement.WorldScale;

    public void Process()
    {
        var (local, world) = (Placement.LocalScale, Placement.WorldScale);
        // Below a parent that has shrunk to nothing there is nothing to keep.
        if (world.X == 0 || world.Y == 0) return;
        Placement.LocalScale = new Vector3(local.X / world.X * defaultScale.X, local.Y / world.Y * defaultScale.Y, 1);
    }

    protected override void OnCreate() => Setup();

    protected override void OnUpdate()
    {
        if (isUpdate) Process();
    }

    protected override void OnLateUpdate()
    {
        if (isLateUpdate) Process();
    }
}
