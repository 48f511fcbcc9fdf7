/*
 * Plays one skill between a performer and a target on the preview stage, with no game master
 * behind it. Setup must come first: it stores both figures, has the skill turned into motions and
 * hands these to the base class as blocks. The overrides then give edges and positions in preview
 * units and put range effects on the target. The end goes to the handler given to Setup, until
 * Forget drops it.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A performance for the looks alone, between two figures who are in no battle.</summary>
public sealed class PreviewSkillUnit : SkillUnitBase
{
    const int EdgeColumn = 3;
    const int CellsOfBattleCell = 4;
    const int RangeEffectCount = 5;

    OnSkillPlayCompleteHandler? _onSkillPlayComplete;
    SkillPreviewCharacter _performer = null!;
    SkillPreviewCharacter _selectedTarget = null!;

    public delegate void OnSkillPlayCompleteHandler(SkillEndReason reason);

    public override long performerBlockId => _performer.id;

    public override long selectedTargetBlockId => _selectedTarget.id;

    public void Setup(SkillPreviewCharacter performer, SkillPreviewCharacter target, SkillData skillData, Skill.ValueType skillValueType, int? skillValue,
        List<SkillActionEffectData> skillEffects, BattleEffectController effectController, OnSkillPlayCompleteHandler onSkillPlayComplete)
    {
        (_onSkillPlayComplete, this.effectController) = (onSkillPlayComplete, effectController);
        blockDictionary.Clear();
        (skillAction, skillLevel, this.skillData) = (new SkillActionData(), 1, skillData);
        // Turns the enum's zero value into None for the base class; the motion generator below
        // still gets type and nullable number as they came.
        this.skillValueType = skillValueType == 0 ? Skill.ValueType.None : skillValueType;
        this.skillValue = skillValue ?? 0;
        stageSizeX = stageSizeY = int.MaxValue;
        (_performer, _selectedTarget) = (performer, target);
        // Written by key, so a skill on oneself, where both ids are equal, leaves one entry
        // instead of failing on a duplicate.
        var figures = new Dictionary<long, HalvoAvatarController> { [target.id] = target.avatarController!, [performer.id] = performer.avatarController! };
        SetupBlockDictionary(SkillMotionDataGenerator.GenerateMotionMapForPreview(performer, target, skillData, skillValueType, skillValue, skillEffects), figures);
    }

    /// <summary>Nobody hears of the end any more.</summary>
    public void Forget() => _onSkillPlayComplete = null;

    public override void OnSkillEnd(SkillEndReason reason) => _onSkillPlayComplete?.Invoke(reason);

    public override float GetStageEdgeWordX(bool isLeft) => SkillPreviewUtil.ToLocalPosition(isLeft ? -EdgeColumn : EdgeColumn).X;

    /// <summary>
    /// Shifts X by 0.325 * 4 = 1.3 for each unit of deltaX, so 2 gives 2.6; deltaY and the side
    /// have no influence.
    /// </summary>
    public override Vector3 GetWorldPosition(bool isLeft, Vector3 originalPosition, float deltaX, float deltaY) =>
        originalPosition with { X = originalPosition.X + deltaX * SkillPreviewUtil.scaleX * CellsOfBattleCell };

    public override void OnSpawnRangeEffect(BattleSkillEffectEnum.RoleType roleType, List<BattleSkillEffectData> rangeEffects, IEnumerable<long>? blockIds)
    {
        foreach (var data in rangeEffects)
            for (var i = 0; i < RangeEffectCount; i++)
                effectController?.Obtain(data).ContinueWith(obtained =>
                {
                    if (obtained.Result is not { } effect) return;
                    // The target or its avatar may have gone while the effect was being obtained;
                    // the effect is then given back unplayed.
                    if (_selectedTarget.IsGone() || _selectedTarget.avatarController.IsGone())
                    {
                        effect.Return();
                        return;
                    }
                    effect.WarmUp(data, _selectedTarget.avatarController, isFor3dStage: false);
                    effect.Play(data, data.GenerateRandomDelay(), isEnableSE);
                });
    }
}
