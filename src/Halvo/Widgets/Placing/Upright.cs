using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Keeps letters readable inside what is mirrored.</summary>
public sealed class Upright : Component, IUiComponent
{
    protected override void OnEnable()
    {
        if (Placement.WorldScale.X < 0) Placement.LocalScale *= new Vector3(-1, 1, 1);
    }
}
