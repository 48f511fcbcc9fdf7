using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Red if its pictures are not delivered; then it cannot be tapped.</summary>
public sealed class DebugMasterSearchResultItem : ScrollListItem<DebugMasterSearchResultItemParam>
{
    static readonly Color32 red = new(128, 0, 0, 200), black = new(0, 0, 0, 200);

    [Layout] HalvoSkillCardBase skillCardBase = null!;
    [Layout] Text idText = null!;
    [Layout] Text nameText = null!;
    [Layout] Text infoText = null!;
    [Layout] Image backgroundImage = null!;
    [Layout] ButtonBase buttonBase = null!;

    [Layout] public void OnClickResultItem() => data?.onClickResultItem?.Invoke(data);

    [Layout]
    public void OnLongPressResultItem()
    {
        if (data?.skillData is { } skill) data.onLongPressResultItem?.Invoke("skill:" + Write(skill.id));
        else if (data?.motionEffectData is { } effect) data.onLongPressResultItem?.Invoke("effect:" + Write(effect.motionEffectSeriesId));
        else if (data?.motionPatternData is { } pattern) data.onLongPressResultItem?.Invoke("motion:" + Write(pattern.id));
    }

    protected override void OnDidDataUpdated()
    {
        var row = data!;
        skillCardBase.Object.Active = row.skillData != null;
        if (row.skillData is { } card) skillCardBase.UpdateLayout(card, true);
        (idText.Value, nameText.Value, infoText.Value) = row switch
        {
            { skillData: { } skill } => (Write(skill.id), skill.name, skill.motionPatternData?.GetImpactMotionName() ?? ""),
            { charaMasterData: { } character } => (Write(character.id), character.npc?.name ?? "", "CHARACTER"),
            { itemData: { } item } => (Write(item.id), item.name, "GEAR"),
            { motionPatternData: { } pattern } => (Write(pattern.id), pattern.GetImpactMotionName(), "MOTION " + Describe(pattern)),
            { motionEffectData: { } effect } => (Write(effect.id), effect.skillEffectData.name, "EFFECT " + Describe(effect.skillEffectData)),
            _ => ("", "", ""),
        };
        backgroundImage.Color = row.isServerContainsThisAssetbundle ? black : red;
        buttonBase.SetInteractable(row.isServerContainsThisAssetbundle);
    }

    static string Write(long id) => id.ToString(CultureInfo.InvariantCulture);

    static string Describe(SkillMotionPatternData pattern) => pattern.motionPattern switch
    {
        SkillMotionPatternType.Sequential => "順序",
        SkillMotionPatternType.Simultaneous => "同時",
        SkillMotionPatternType.Tackle => "体当たり",
        SkillMotionPatternType.Shooting => "弾飛ばし",
        SkillMotionPatternType.Throw or SkillMotionPatternType.Swap => "投げ",
        SkillMotionPatternType.Draw => "引き寄せ",
        SkillMotionPatternType.Manipulate => "マシン",
        SkillMotionPatternType.Move => "移動",
        _ => "UNKNOWN",
    } + pattern.performerMoveStyle switch
    {
        SkillMotionPerformerMoveStyle.MoveToTargetWhenApart => "/隣接不移動",
        SkillMotionPerformerMoveStyle.MoveToTargetAlways => "/いつも移動",
        SkillMotionPerformerMoveStyle.DoNotMove => "/不移動",
        SkillMotionPerformerMoveStyle.MoveToSquare => "/マス移動",
        _ => "",
    };

    static string Describe(BattleSkillEffectData effect) => effect.tween switch
    {
        BattleSkillEffectEnum.TweenType.Default => "普通",
        BattleSkillEffectEnum.TweenType.Horizontal => "水平弾",
        BattleSkillEffectEnum.TweenType.Vertical => "縦直弾",
        _ => "",
    } + effect.range switch
    {
        BattleSkillEffectEnum.RoleRangeType.Invoker => "/発動者",
        BattleSkillEffectEnum.RoleRangeType.SelectedTarget => "/選択者",
        BattleSkillEffectEnum.RoleRangeType.AttackAllTargets => "/傷害全員",
        BattleSkillEffectEnum.RoleRangeType.EffectAllyTargets => "/効果味方",
        BattleSkillEffectEnum.RoleRangeType.EffectEnemyTargets => "/効果敵",
        BattleSkillEffectEnum.RoleRangeType.EffectAllTargets => "/効果全員",
        BattleSkillEffectEnum.RoleRangeType.TargetRange => "/射程範囲",
        BattleSkillEffectEnum.RoleRangeType.AllTargetableEffectRange => "/効果範囲",
        _ => "",
    };
}
