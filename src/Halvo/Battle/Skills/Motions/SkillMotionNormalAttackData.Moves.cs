/*
 * Answers where a hit sends its target and which damage motion the target plays, both read from
 * what the constructor stored.
 */
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How and where to the hit sends its target.</summary>
public sealed partial class SkillMotionNormalAttackData
{
    /// <summary>
    /// Only the target can be moved, and only if the effect brought a knockback or a draw.
    /// </summary>
    public bool IsMoved(long characterId) => characterId == toCharacterId && _toCharacterMoveToData != null;

    public Vector3 GetMovedPosition(long characterId) => IsMoved(characterId) ? _toCharacterMoveToData!.localPosition : Vector3.Zero;

    /// <summary>
    /// A destination must have x and y set, or Value throws.
    /// </summary>
    public int GetMovedX(long characterId) => IsMoved(characterId) ? _toCharacterMoveToData!.x!.Value : 0;

    public int GetMovedY(long characterId) => IsMoved(characterId) ? _toCharacterMoveToData!.y!.Value : 0;

    public string GetDamageMotionKey()
    {
        // The checks run from strongest to weakest: reduced damage hides even a knockback.
        if (isCoverOrDamageReduced || isEndured) return "damage_reduce";
        if (_toCharacterMoveToData != null) return hasAdditionalAttack ? "damage_middle" : "damage_hard";
        if (skillValueType is not (Skill.ValueType.Power or Skill.ValueType.Technique)) return "damage";
        if (skillValue < MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD) return "damage_light";
        return skillValue < MasterData.Constant.HARD_SKILL_VALUE_THRESHOLD || hasAdditionalAttack || isCounterTriggered ? "damage_middle" : "damage_hard";
    }
}
