/*
 * Sets up a skill performance from players picked by hand instead of a battle's result. Setup
 * stores the skill, makes up the action data, gathers the players by id and has
 * SkillMotionDataGenerator turn them and the effects into motions, which go to
 * SetupBlockDictionary together with the avatars. The overrides supply the ids and positions of
 * this board, and the end of the skill is passed on to onSkillAnimationEnd.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A performance on the cells of a board by whomever a developer puts there, with whatever result he wants to see.</summary>
public class DebugSkillUnit : SkillUnitBase
{
    const int EdgeColumns = 3;

    readonly Dictionary<long, DebugSkillGamePlayer> _playerDict = [];
    long _performerBlockId;
    long _selectedTargetBlockId;

    public delegate void OnSkillAnimationEndHandler(SkillEndReason reason);

    public OnSkillAnimationEndHandler? onSkillAnimationEnd { get; set; }

    public override long performerBlockId => _performerBlockId;

    public override long selectedTargetBlockId => _selectedTargetBlockId;

    protected IReadOnlyDictionary<long, DebugSkillGamePlayer> players => _playerDict;

    /// <param name="targets">The first one is whom the skill is aimed at; without any it is the performer himself.</param>
    public void Setup(DebugSkillGamePlayer performer, IReadOnlyList<DebugSkillGamePlayer> targets, IReadOnlyList<DebugSkillGamePlayer> addAttackers, DebugSkillGamePlayer? coveringTarget,
        SkillData skillData, Skill.ValueType skillValueType, int skillValue, List<SkillActionEffectData> effects, BattleEffectController effectController)
    {
        (this.skillData, skillLevel, this.skillValueType, this.skillValue, this.effectController) = (skillData, 1, skillValueType, skillValue, effectController);
        skillAction = new SkillActionData { battleCharacterId = performer.id, effects = effects };
        (_performerBlockId, _selectedTargetBlockId) = (performer.id, targets.Count > 0 ? targets[0].id : performer.id);
        _playerDict.Clear();
        // OfType drops a missing coveringTarget. Whoever has two roles, such as a performer aiming
        // at himself, is kept once under his id; for equal ids the later player wins, the
        // performer last of all.
        foreach (var player in targets.Concat(addAttackers).Append(coveringTarget).Append(performer).OfType<DebugSkillGamePlayer>()) _playerDict[player.id] = player;
        var motions = SkillMotionDataGenerator.GenerateMotionMapForDebug(performer, targets, addAttackers, coveringTarget, skillData, skillValueType, skillValue, effects);
        SetupBlockDictionary(motions, _playerDict.ToDictionary(pair => pair.Key, pair => pair.Value.avatarController));
    }

    public override void OnSkillEnd(SkillEndReason reason) => onSkillAnimationEnd?.Invoke(reason);

    /// <summary>
    /// Three columns beyond the board: with a stageSizeX of 5, column -3 on the left and 8 on the
    /// right.
    /// </summary>
    public override float GetStageEdgeWordX(bool isLeft) => BattleUtil.ToWorldX(isLeft ? -EdgeColumns : stageSizeX + EdgeColumns);

    public override Vector3 GetWorldPosition(bool isLeft, Vector3 originalPosition, float deltaX, float deltaY) => BattleUtil.GetRelativePosition(originalPosition, isLeft, deltaX, deltaY);
}
