using System;
using System.Numerics;
using Halvo;

namespace Tour.Stops.Battle.Hud;

/// <summary>A place on the interface that something floats over.</summary>
public sealed record Place(Vector3 position, bool isLeft = false) : IOverAvatarUiLocator
{
    public bool stayAtFirstPosition => false;
    public bool is3d => false;
    public int stageY => 0;
    public float offsetX => 1;
    public float offsetY => 0;

    public void SetOverridePositionRelative(Vector3? position) => throw new NotSupportedException();
}
