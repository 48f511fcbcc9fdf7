using System.Numerics;

namespace Halvo;

/// <summary>What comes with a notification. Each kind fills only what it is about.</summary>
public readonly record struct BattleSkillUnitData
{
    public Vector3? position { get; init; }

    public string? spineEventName { get; init; }

    public BattleSkillEffectEnum.SkillState performerEffectSpawnState { get; init; }

    public long blockId { get; init; }
}
