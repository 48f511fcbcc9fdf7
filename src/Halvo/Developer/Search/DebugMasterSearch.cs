using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Finds skills, characters, gear, motion patterns and effects by a number or by a part of their name. "skill:", "motion:" and "effect:"
/// before a number find what belongs to that record.
/// </summary>
public sealed class DebugMasterSearch(IReadOnlyList<SkillData> skills, IReadOnlyList<DebugCharacterMasterData> characters, IReadOnlyList<BattleItemData> battleItems)
{
    public IEnumerable<DebugMasterSearchResultItemParam> Find(string searchKey)
    {
        var key = searchKey.Replace(" ", "", StringComparison.Ordinal);
        if (key == "") return [];
        foreach (var (prefix, find) in new (string, Func<int, IEnumerable<DebugMasterSearchResultItemParam>>)[] { ("motion", AboutMotion), ("effect", AboutEffect), ("skill", AboutSkill) })
            if (key.StartsWith(prefix + ":", StringComparison.Ordinal) || key.StartsWith(prefix + "：", StringComparison.Ordinal))
                return TryRead(key.Replace(prefix, "", StringComparison.Ordinal).Replace(":", "", StringComparison.Ordinal).Replace("：", "", StringComparison.Ordinal), out var id) ? find((int)id) : [];
        return TryRead(key, out var number) ? ByMasterId(number) : ByMasterName(key);
    }

    static bool TryRead(string text, out long number) => long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    IEnumerable<DebugMasterSearchResultItemParam> AboutMotion(int id) => Rows(
        skills.Where(skill => skill.motionPatternId == id),
        patterns: SkillMotionPatternData.Get(id) is { } pattern ? [pattern] : []);

    IEnumerable<DebugMasterSearchResultItemParam> AboutEffect(int id) => Rows(
        skills.Where(skill => skill.IsContainsMotionEffect(id)),
        effects: SkillMotionEffectData.EnumerateBySeriesId([id]));

    IEnumerable<DebugMasterSearchResultItemParam> AboutSkill(int id) => SkillData.Get(id) is not { } skill ? [] : Rows(
        [skill],
        patterns: skill.motionPatternData is { } pattern ? [pattern] : [],
        effects: MasterData.skillmotioneffects.Where(effect => skill.IsContainsMotionEffect(effect.motionEffectSeriesId)));

    IEnumerable<DebugMasterSearchResultItemParam> ByMasterId(long id) => Rows(
        skills.Where(skill => skill.id == id || skill.motionPatternData?.id == id || skill.IsContainsMotionEffect((int)id)),
        characters.Where(character => character.id == id),
        battleItems.Where(item => item.id == id),
        MasterData.skillmotionpatterns.Where(pattern => pattern.id == id),
        MasterData.skillmotioneffects.Where(effect => effect.id == id || effect.motionEffectSeriesId == id));

    /// <summary>A skill whose name and whose motions both match is there twice.</summary>
    IEnumerable<DebugMasterSearchResultItemParam> ByMasterName(string text)
    {
        return Rows(
            skills.Where(skill => Has(skill.name)).Concat(skills.Where(MovesLikeThat)),
            characters.Where(character => Has(character.name)),
            battleItems.Where(item => Has(item.name)),
            MasterData.skillmotionpatterns.Where(pattern => Has(pattern.GetImpactMotionName())),
            MasterData.skillmotioneffects.Where(effect => Has(effect.skillEffectData.name)));

        bool Has(string? name) => name?.Contains(text, StringComparison.Ordinal) == true;

        bool MovesLikeThat(SkillData skill) => skill.motionPatternData is { } pattern && pattern.performerMotionMap.Values.Concat(pattern.targetMotionMap.Values).Any(Has);
    }

    static IEnumerable<DebugMasterSearchResultItemParam> Rows(IEnumerable<SkillData> found, IEnumerable<DebugCharacterMasterData>? people = null, IEnumerable<BattleItemData>? items = null,
        IEnumerable<SkillMotionPatternData>? patterns = null, IEnumerable<SkillMotionEffectData>? effects = null) =>
    [
        .. found.Select(static skill => new DebugMasterSearchResultItemParam { skillData = skill }),
        .. (people ?? []).Select(static who => new DebugMasterSearchResultItemParam { charaMasterData = who, isServerContainsThisAssetbundle = DebugCharacterItem.IsServerContainsBattleItem(who.avatarMaster) }),
        .. (items ?? []).Select(static item => new DebugMasterSearchResultItemParam { itemData = item, isServerContainsThisAssetbundle = item.isExistItemAssetBundle }),
        .. (patterns ?? []).Select(static pattern => new DebugMasterSearchResultItemParam { motionPatternData = pattern }),
        .. (effects ?? []).Select(static effect => new DebugMasterSearchResultItemParam { motionEffectData = effect }),
    ];
}
