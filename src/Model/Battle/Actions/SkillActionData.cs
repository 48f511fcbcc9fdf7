using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

public class SkillActionData
{
    [PackedKey(1)] public long battleCharacterId { get; set; }

    [PackedKey(2)] public long actionNumber { get; set; }

    [PackedKey(3)] public List<long> actionNumbers { get; set; }  // these must be applied before this one

    [PackedKey(4)] public List<string> releasedEffectDescriptions { get; set; }

    [PackedKey(5)] public int skillId { get; set; }

    [PackedKey(6)] public int skillLevel { get; set; }

    [PackedKey(7)] public PointData position { get; set; }

    [PackedKey(8)] public PointData targetSquare { get; set; }

    [PackedKey(9)] public List<string> effectDescriptions { get; set; }

    [PackedKey(10)] public List<SkillActionEffectData> effects { get; set; }

    [PackedKey(11)] public Battle.BattleStatus battleStatus { get; set; }

    [PackedKey(12)] public int? canComboUntil { get; set; }  // whole seconds since the order's start

    [PackedKey(13)] public int? comboCount { get; set; }

    [PackedKey(14)] public List<long> cutInBattleCharacterIds { get; set; }

    [PackedKey(15)] public Skill.ValueType? skillValueType { get; set; }

    [PackedKey(16)] public int? skillValue { get; set; }

    [PackedKey(17)] public long selectedTargetBattleCharacterId { get; set; }

    private SkillData? _skillData;

    public SkillData? skillData => _skillData ??= SkillData.Get(skillId);

    /// <summary>The performer announced this attack beforehand.</summary>
    [JsonIgnore] public bool isAttackWarningSkill { get; private set; }

    private bool IsMove => skillData is { } skill && skill.ContainsEffect(Skill.EffectType.Move);

    public void SetIsAttackWarningSkill(int? warningSkillId) => isAttackWarningSkill = warningSkillId == skillData?.id;

    public override string ToString() => Json.Write(this, indented: true);

    /// <summary>May name somebody more than once.</summary>
    public IEnumerable<long> EnumerateInvolvedCharacterId()
    {
        yield return battleCharacterId;
        var last = 0L;
        foreach (var effect in effects)
        {
            if (effect.toBattleCharacterId != last)
                yield return last = effect.toBattleCharacterId;
            if (effect.fromBattleCharacterId is { } from)
                yield return from;
            if (effect.coveredBattleCharacterId is { } covered)
                yield return covered;
        }
    }

    /// <summary>Cells that somebody leaves for, as ids.</summary>
    public IEnumerable<int> EnumerateInvolvedCell()
    {
        foreach (var effect in effects)
            foreach (var cell in effect.EnumerateInvolvedCell())
                yield return cell;
        if (!IsMove)
            yield break;
        yield return BattleUtil.MakeCellId(position);
        yield return BattleUtil.MakeCellId(targetSquare);
    }

    /// <summary>Puts everybody where they stand after the action.</summary>
    public void UpdateCharacterToCellMap(Dictionary<long, int> map)
    {
        foreach (var effect in effects)
            effect.UpdateCharacterToCellMap(map, battleCharacterId);
        if (IsMove)
            map[battleCharacterId] = BattleUtil.MakeCellId(targetSquare);
    }

    public bool ContainsBoardChange() => cutInBattleCharacterIds.Count > 0 || IsMove
        || effects.Exists(effect => effect.skillEffectType == BattleCharacter.SkillEffectType.ApAbsorb || effect.ContainsPositionChange());

    /// <summary>Where the server put the performer.</summary>
    public IntVector2 GetPerformerDestination()
    {
        foreach (var effectType in skillData?.effectTypes ?? [])
            if (effectType == Skill.EffectType.SwapPosition && effects.Count > 0)
                return new IntVector2(effects[0].isPositionSwapped == true ? targetSquare : position);
            else if (effectType == Skill.EffectType.Move)
                return new IntVector2(targetSquare);
        return new IntVector2(position);
    }

    /// <summary>Where the client expects the performer.</summary>
    public IntVector2 EstimatePerformerDestination() =>
        skillData?.EstimatePerformerDestination(position.x, position.y, targetSquare.x, targetSquare.y) ?? new IntVector2(position);
}
