using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

/// <summary>What a skill looks like, as a card and when it is performed.</summary>
public partial class SkillData
{
    private SkillMotionPatternData? _motionPatternData;
    private string? _iconName;

    public SkillMotionPatternData? motionPatternData => _motionPatternData ??= SkillMotionPatternData.Get(motionPatternId);

    public string iconName => _iconName ??= $"skill_{id}_icon";

    public Operation<Sprite> LoadSkillIconSpriteAsync(SceneObject? owner) =>
        RowPictures.Find("skill", iconName, owner)?.Select(load => load.Result.AssetObject) ?? Operation<Sprite>.Faulted;

    /// <summary>For whoever gives the picture back himself; null when there is none.</summary>
    public Operation<Asset<Sprite>>? LoadSkillIconAsync(CancellationToken token) => RowPictures.Find("skill", iconName, null, token);

    /// <summary>Stands for an icon that is still loading.</summary>
    public static Sprite? GetDefaultSkillIconSprite() => Assets.Load<Sprite>("SkillImage/skill_icon_loading");

    /// <summary>Everything that one performance shows, in its order: the skill's own effects, those of its strength, those of every skill.</summary>
    public IEnumerable<BattleSkillEffectData> EnumerateMotionEffects(int level, Skill.ValueType valueType, int? skillValue, bool randomBySkillValue)
    {
        var series = SkillMotionEffectData.EnumerateBySeriesId(motionEffectSeriesIds);
        if (valueType is Skill.ValueType.Power or Skill.ValueType.Technique)
        {
            var sets = SetsOf(skillValue ?? 0);
            series = series.Concat(SkillMotionEffectData.EnumerateBySeriesId(randomBySkillValue
                ? SkillMotionEffectSetData.EnumerateRandomMotionEffectIds(sets)
                : SkillMotionEffectSetData.EnumerateAllMotionEffectIds(sets)));
        }
        return series.Select(row => row.skillEffectData)
            .Concat(SkillMotionCommonEffectData.GetSkillEffects(SkillMotionCommonEffectSituation.SkillCommon));
    }

    public bool IsContainsMotionEffect(int motionEffectId) => motionEffectSeriesIds.Contains(motionEffectId)
        || new[] { lightSkillValueMotionEffectSets, middleSkillValueMotionEffectSets, hardSkillValueMotionEffectSets }
            .Any(sets => SkillMotionEffectSetData.EnumerateAllMotionEffectIds(sets).Contains(motionEffectId));

    private List<int> SetsOf(int skillValue) => skillValue < MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD ? lightSkillValueMotionEffectSets
        : skillValue < MasterData.Constant.HARD_SKILL_VALUE_THRESHOLD ? middleSkillValueMotionEffectSets
        : hardSkillValueMotionEffectSets;
}
