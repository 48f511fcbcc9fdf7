using System;
using Engine;

namespace Halvo;

/// <summary>One stretch of ground with what stands behind the board.</summary>
public sealed class BattleStageBlock : Component, IDisposable
{
    [Layout] MeshRenderer? ground = null!;
    [Layout] MeshRenderer distant = null!;
    [Layout] MeshRenderer middle = null!;

    /// <summary>In the world; the next block begins there.</summary>
    [Layout] public float width { get; private set; }

    public bool IsDisposed => ground == null;

    public void Setup(int sortingOrderBase, Material material)
    {
        (ground!.Order, distant.Order, middle.Order) = (sortingOrderBase, sortingOrderBase + 1, sortingOrderBase + 2);
        ground.SharedMaterial = distant.SharedMaterial = middle.SharedMaterial = material;
    }

    public void Dispose() => (ground, distant, middle) = (null, null!, null!);
}
