/*
 * Copies the rig's world position in each late update, then adds the offset along the parent's
 * axes; once the rig is gone, the object stays put.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Keeps an object on another one.</summary>
public sealed class BattleEffectAttacher : Component
{
    [Layout] Placement? rig;
    [Layout] Vector3 offset;

    public void Setup(Placement rig, Vector3 offset) => (this.rig, this.offset) = (rig, offset);

    protected override void OnLateUpdate()
    {
        if (rig.IsGone()) return;
        Placement.Position = rig.Position;
        Placement.LocalPosition += offset;
    }
}
