using System;
using Engine;

namespace Halvo;

/// <summary>One stretch of ground with what stands behind the board.</summary>
public sealed class BattleStageBlock : Component, IDisposable
{
    [Layout] MeshRenderer? ground = null!;
    [Layout] MeshRenderer distant = null!;
    [Layout] MeshRenderer middle = null!;

    /// <summary>The ground where a board lies. Under its squares nobody sees it.</summary>
    [Layout] MeshRenderer center = null!;

    /// <summary>In the world; the next block begins there.</summary>
    [Layout] public float width { get; private set; }

    public bool IsDisposed => ground == null;

    public void Setup(int sortingOrderBase, Material material)
    {
        (ground!.Order, center.Order, distant.Order, middle.Order) = (sortingOrderBase, sortingOrderBase, sortingOrderBase + 1, sortingOrderBase + 2);
        ground.SharedMaterial = center.SharedMaterial = distant.SharedMaterial = middle.SharedMaterial = material;
    }

    public void SetCovered(bool covered) => center.Enabled = !covered;

    public void Dispose() => (ground, distant, middle, center) = (null, null!, null!, null!);
}
