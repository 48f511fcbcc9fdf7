using System;
using Engine;

namespace Halvo;

/// <summary>A flash where a lamp lights up or somebody is out; each one turned by chance.</summary>
public sealed class BattleKnockOutHitEffect : AfterEffectsAnimation
{
    protected override void OnPlay() => Placement.Rotation = System.Numerics.Quaternion.CreateFromAxisAngle(System.Numerics.Vector3.UnitZ, Rng.Range(0f, MathF.Tau));
}
