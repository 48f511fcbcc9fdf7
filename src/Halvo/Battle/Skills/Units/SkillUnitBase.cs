using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// One performance of a skill. Everybody who takes part has a block, which plays his motions and tells the others by notifications when
/// it is their turn. When the last block has ended, the performance has.
/// </summary>
public abstract partial class SkillUnitBase
{
    public enum SkillEndReason { Completed = 0, ForcedEnd = 1 }

    readonly List<BattleSkillBlock> _activeSkillBlocks = [];
    bool isResetting;

    public bool isEnableSE { get; set; } = true;

    public SkillData? skillData { get; protected set; }

    public int skillLevel { get; protected set; }

    public Skill.ValueType skillValueType { get; protected set; }

    public int skillValue { get; protected set; }

    /// <summary>What the server has decided; empty in a preview.</summary>
    public SkillActionData? skillAction { get; protected set; }

    public int stageSizeX { get; protected set; }

    public int stageSizeY { get; protected set; }

    /// <summary>By the id of the character, in the order of their motions.</summary>
    public OrderedDictionary<long, BattleSkillBlock> blockDictionary { get; set; } = [];

    public BattleEffectController? effectController { get; protected set; }

    public SkillMotionPatternData? patternData => skillData?.motionPatternData;

    public bool GetIsSelectedTarget(params ReadOnlySpan<long> ids) => ids.Contains(selectedTargetBlockId);

    public bool TryGetBlockById(long blockId, [MaybeNullWhen(false)] out BattleSkillBlock block) => blockDictionary.TryGetValue(blockId, out block);

    /// <summary>Takes part and has not ended yet.</summary>
    public bool IsActive(long blockId) => TryGetBlockById(blockId, out var block) && _activeSkillBlocks.Contains(block);

    /// <summary>Arrives at once, before the sender goes on. Nobody listens for a character without a block.</summary>
    public void NotifyBlock(long toBlockId, string eventName, BattleSkillUnitData? unitData = null)
    {
        if (TryGetBlockById(toBlockId, out var block)) block.OnReceivedNotification(eventName, unitData);
    }

    public void NotifyBlocks(IEnumerable<long> toBlockIds, string eventName, BattleSkillUnitData? unitData = null)
    {
        foreach (var id in toBlockIds) NotifyBlock(id, eventName, unitData);
    }

    /// <summary>Ends the performance wherever it is, and makes the unit ready for another one.</summary>
    public virtual void Reset()
    {
        // Blocks that are cut short report their end, which must not begin all over again.
        if (isResetting) return;
        isResetting = true;
        foreach (var block in blockDictionary.Values.ToArray()) block.Dispose();
        isResetting = false;
        blockDictionary.Clear();
        _activeSkillBlocks.Clear();
        (skillData, effectController, skillAction, skillLevel) = (null, null, null, 0);
    }

    public virtual void OnBlockActionEnd(BattleSkillBlock block, bool forceEnd)
    {
        if (!_activeSkillBlocks.Remove(block))
        {
            Debug.LogErrorFormat("渡されたブロック【{0}】はこのSkillUnitに存在していません", block.id);
            return;
        }
        block.avatarController.avatar?.SetOverrideAnimationMapper(null);
        if (_activeSkillBlocks.Count > 0) return;
        var isForced = forceEnd || isResetting;
        OnSkillEnd(isForced ? SkillEndReason.ForcedEnd : SkillEndReason.Completed);
        if (!isForced) Reset();
    }
}
