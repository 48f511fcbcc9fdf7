/*
 * Turns the motions of each character into the blocks that perform them. SetupBlockDictionary
 * walks the map, CreateBlock finds the part of each character from his id and the phases of his
 * motions, and CreatePerformerBlock and CreateTargetBlock choose the class by motion pattern. The
 * pattern comes from skillData, so that has to be set first. Results land in blockDictionary, for
 * lookup and notifications, and in _activeSkillBlocks, which OnBlockActionEnd empties again.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who gets which part.</summary>
public abstract partial class SkillUnitBase
{
    public BattleSkillBlock? CreatePerformerBlock(SkillMotionPatternType motionType, long performerBlockId, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) => motionType switch
    {
        SkillMotionPatternType.Sequential or SkillMotionPatternType.Simultaneous => new BattleSkillBlockAttackForNormal(performerBlockId, this, avatarController, motions),
        SkillMotionPatternType.Tackle => new BattleSkillBlockAttackForTackle(performerBlockId, this, avatarController, motions),
        SkillMotionPatternType.Shooting => new BattleSkillBlockAttackForShooting(performerBlockId, this, avatarController, motions),
        SkillMotionPatternType.Throw or SkillMotionPatternType.Swap => new BattleSkillBlockAttackForThrow(performerBlockId, this, avatarController, motions),
        SkillMotionPatternType.Draw => new BattleSkillBlockAttackForDraw(performerBlockId, this, avatarController, motions),
        SkillMotionPatternType.Manipulate => new BattleSkillBlockAttackForManipulate(performerBlockId, this, avatarController, motions),
        SkillMotionPatternType.Move => new BattleSkillBlockMove(performerBlockId, this, avatarController, motions),
        _ => null,
    };

    /// <summary>
    /// Narrower than the choice for performers: under Move a target gets null, and so no block.
    /// </summary>
    public BattleSkillBlock? CreateTargetBlock(SkillMotionPatternType motionType, long targetBlockId, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) => motionType switch
    {
        SkillMotionPatternType.Sequential or SkillMotionPatternType.Simultaneous or SkillMotionPatternType.Tackle or SkillMotionPatternType.Shooting
            or SkillMotionPatternType.Manipulate => new BattleSkillBlockTakeDamageForNormal(targetBlockId, this, avatarController, motions),
        SkillMotionPatternType.Throw or SkillMotionPatternType.Swap => new BattleSkillBlockTakeDamageForThrow(targetBlockId, this, avatarController, motions),
        SkillMotionPatternType.Draw => new BattleSkillBlockTakeDamageForDraw(targetBlockId, this, avatarController, motions),
        _ => null,
    };

    /// <summary>
    /// A null map counts as an empty one. The avatars must include each id of the map, and the
    /// performer too if he ends up alone, since the indexer throws on a missing key.
    /// </summary>
    protected void SetupBlockDictionary(OrderedDictionary<long, Queue<SkillMotionData>>? motionMap, IReadOnlyDictionary<long, HalvoAvatarController> avatarCtrlDict)
    {
        foreach (var (id, motions) in motionMap ?? [])
            if (CreateBlock(id, avatarCtrlDict[id], motions) is { } block) Add(id, block);
        // Without a part for anybody the performance would never end: then its performer plays alone.
        if (blockDictionary.Count == 0)
        {
            var performer = avatarCtrlDict[performerBlockId];
            performer.avatar?.SetOverrideAnimationMapper(patternData?.performerMotionMap);
            Add(performerBlockId, new BattleSkillBlockAttackForSolo(performerBlockId, this, performer));
        }
        // Appends without clearing, so Reset has to come between two setups; otherwise blocks
        // still in the dictionary would be listed twice and the last one would never seem to end.
        _activeSkillBlocks.AddRange(blockDictionary.Values);
    }

    void Add(long id, BattleSkillBlock block)
    {
        // Set before the block can be found by id, so that its end is reported however early it
        // comes.
        block.onBlockActionEnd = OnBlockActionEnd;
        blockDictionary[id] = block;
    }

    BattleSkillBlock? CreateBlock(long id, HalvoAvatarController figure, Queue<SkillMotionData> motions)
    {
        var pattern = patternData?.motionPattern ?? 0;
        if (id == performerBlockId)
        {
            figure.avatar?.SetOverrideAnimationMapper(patternData?.performerMotionMap);
            return CreatePerformerBlock(pattern, id, figure, motions);
        }
        // The order of these checks decides between parts. Somebody who is hit by the normal
        // attack and also strikes an additional blow stops here and gets the block for the latter.
        if (motions.Any(motion => motion.phase == SkillMotionPhase.AdditionalAttack && motion.fromCharacterId == id))
            return new BattleSkillBlockAttackForAdditional(id, this, figure, motions);
        // A normal attack between two others in his own queue makes him the one who covers: id 3
        // with a motion from 1 to 2.
        if (motions.Any(motion => motion.phase == SkillMotionPhase.NormalAttack && motion.fromCharacterId != id && motion.toCharacterId != id))
            return new BattleSkillBlockTakeCover(id, this, figure, motions);
        if (motions.Any(motion => motion.phase == SkillMotionPhase.NormalAttack && motion.toCharacterId == id))
        {
            figure.avatar?.SetOverrideAnimationMapper(patternData?.targetMotionMap);
            return CreateTargetBlock(pattern, id, figure, motions);
        }
        // All is true for an empty queue as well, so a character without motions also gets this
        // block.
        if (motions.All(motion => motion.toCharacterId == id && motion.phase.IsEffectSpawnable()))
        {
            figure.avatar?.SetOverrideAnimationMapper(patternData?.targetMotionMap);
            return new BattleSkillBlockTakeEffect(id, this, figure, motions);
        }
        // Nothing fitted. He stays without a block, the others perform, and notifications to him
        // are dropped.
        Debug.LogErrorFormat("ここまでくるアバターのエフェクトは変!!!!!!!!");
        Debug.LogError("Generated Motions" + string.Concat(motions.Select(motion => $"\n{motion}\n")));
        return null;
    }
}
