/*
 * Describes one motion pattern or one skill effect as a kind, a number, a name and a few Japanese
 * words, and shows its stored data where there is a field for it. Setup chooses the record, and
 * the two Describe methods build the words by joining one piece per property.
 */
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a motion pattern or an effect of skills is about, in a few words and as it is stored.</summary>
public sealed class DebugMotionEffectItem : Component, IUiComponent
{
    [Layout] Text motionEffectType = null!;
    [Layout] Text motionEffectId = null!;
    [Layout] Text motionEffectName = null!;
    [Layout] Text motionEffectInfo = null!;

    /// <summary>Rows have no room for it.</summary>
    [Layout] HalvoInputField? jsonInput = null;

    /// <summary>
    /// The pattern wins if both are given, and with neither all texts become empty, so nothing of
    /// an earlier record stays.
    /// </summary>
    public void Setup(SkillMotionPatternData? motionPatternData, SkillMotionEffectData? motionEffectData)
    {
        var json = motionPatternData?.data ?? motionEffectData?.data ?? "";
        if (jsonInput != null) jsonInput.Text = json;
        (motionEffectType.Value, motionEffectId.Value, motionEffectName.Value, motionEffectInfo.Value) =
            motionPatternData is { } pattern ? ("MOTION", Write(pattern.id), pattern.GetImpactMotionName(), Describe(pattern))
            : motionEffectData is { } effect ? ("EFFECT", Write(effect.id), effect.skillEffectData.name, Describe(effect.skillEffectData))
            : ("", "", "", "");
    }

    static string Write(long id) => id.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Joins the kind of pattern and the way the performer moves: Tackle with DoNotMove gives
    /// "体当たり/不移動". Throw and Swap share one word. An unlisted pattern reads "UNKNOWN", while an
    /// unlisted move style adds nothing.
    /// </summary>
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

    /// <summary>
    /// Joins the flight, the range and the place of the effect: Horizontal, Invoker and Bone give
    /// "水平弾/発動者/ボーン". An unlisted value leaves its piece out, and the slash belongs to the later
    /// pieces, so without a known flight the text begins with one, as in "/発動者/ボーン".
    /// </summary>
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
    } + effect.spawnPos switch
    {
        BattleSkillEffectEnum.PositionType.Bone => "/ボーン",
        BattleSkillEffectEnum.PositionType.Top => "/上部",
        BattleSkillEffectEnum.PositionType.Center => "/中間",
        BattleSkillEffectEnum.PositionType.Bottom => "/下部",
        _ => "",
    };
}
