/*
 * Turns a typed key into result rows by searching the three given lists and the motion and effect
 * tables of MasterData. Find decides from the key whether to search by prefix and number, by
 * number alone or by name. Each way of searching gathers the matching records of its kinds and
 * passes them to TransferResultToParameters, which makes the rows.
 */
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
    /// <summary>
    /// Prefixes are tried first, then a plain number, then a name. A key of digits alone is
    /// therefore never looked up as a name.
    /// </summary>
    public IEnumerable<DebugMasterSearchResultItemParam> Find(string searchKey)
    {
        var key = searchKey.Replace(" ", "", StringComparison.Ordinal);
        if (key == "") return [];
        // The colon may be half or full width. "skill:12" loses "skill" and ":" and is read as 12
        // for SearchResultAboutSkill. A prefix without a readable number after it, as in
        // "skill:abc", finds nothing and does not fall back to names.
        foreach (var (prefix, find) in new (string, Func<int, IEnumerable<DebugMasterSearchResultItemParam>>)[] { ("motion", SearchResultAboutMotion), ("effect", SearchResultAboutEffect), ("skill", SearchResultAboutSkill) })
            if (key.StartsWith(prefix + ":", StringComparison.Ordinal) || key.StartsWith(prefix + "：", StringComparison.Ordinal))
                return TryRead(key.Replace(prefix, "", StringComparison.Ordinal).Replace(":", "", StringComparison.Ordinal).Replace("：", "", StringComparison.Ordinal), out var id) ? find((int)id) : [];
        return TryRead(key, out var number) ? SearchResultByMasterId(number) : SearchResultByMasterName(key);
    }

    /// <summary>Those that have one of the numbers themselves, in their pattern or in their effects; once for each number.</summary>
    public IEnumerable<SkillData> FindRelativeSkills(IEnumerable<long> masterIds) =>
        masterIds.SelectMany(id => skills.Where(skill => skill.id == id || skill.motionPatternData?.id == id || skill.IsContainsMotionEffect((int)id)));

    /// <summary>
    /// Accepts digits with a sign before them and nothing else, whatever the system's culture is;
    /// "1.5" or "1,000" is no number here and is searched as a name.
    /// </summary>
    static bool TryRead(string text, out long number) => long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    /// <summary>
    /// Gives the skills that use the pattern, followed by the pattern itself if there is one with
    /// that id.
    /// </summary>
    public IEnumerable<DebugMasterSearchResultItemParam> SearchResultAboutMotion(int id) => TransferResultToParameters(
        skills.Where(skill => skill.motionPatternId == id),
        patterns: SkillMotionPatternData.Get(id) is { } pattern ? [pattern] : []);

    /// <summary>
    /// The id is that of an effect series, not of a single effect, so several effects can follow
    /// the skills.
    /// </summary>
    public IEnumerable<DebugMasterSearchResultItemParam> SearchResultAboutEffect(int id) => TransferResultToParameters(
        skills.Where(skill => skill.IsContainsMotionEffect(id)),
        effects: SkillMotionEffectData.EnumerateBySeriesId([id]));

    /// <summary>
    /// The skill is looked up through SkillData.Get and not in the given list. Its pattern and the
    /// effects of each series it contains follow it; an unknown id gives no rows.
    /// </summary>
    public IEnumerable<DebugMasterSearchResultItemParam> SearchResultAboutSkill(int id) => SkillData.Get(id) is not { } skill ? [] : TransferResultToParameters(
        [skill],
        patterns: skill.motionPatternData is { } pattern ? [pattern] : [],
        effects: MasterData.skillmotioneffects.Where(effect => skill.IsContainsMotionEffect(effect.motionEffectSeriesId)));

    /// <summary>
    /// One number is compared with the ids of all kinds, so unrelated records can stand side by
    /// side. Effects match by their own id or by that of their series.
    /// </summary>
    public IEnumerable<DebugMasterSearchResultItemParam> SearchResultByMasterId(long id) => TransferResultToParameters(
        FindRelativeSkills([id]),
        characters.Where(character => character.id == id),
        battleItems.Where(item => item.id == id),
        MasterData.skillmotionpatterns.Where(pattern => pattern.id == id),
        MasterData.skillmotioneffects.Where(effect => effect.id == id || effect.motionEffectSeriesId == id));

    /// <summary>A skill whose name and whose motions both match is there twice.</summary>
    public IEnumerable<DebugMasterSearchResultItemParam> SearchResultByMasterName(string text)
    {
        return TransferResultToParameters(
            skills.Where(skill => Has(skill.name)).Concat(skills.Where(MovesLikeThat)),
            characters.Where(character => Has(character.name)),
            battleItems.Where(item => Has(item.name)),
            MasterData.skillmotionpatterns.Where(pattern => Has(pattern.GetImpactMotionName())),
            MasterData.skillmotioneffects.Where(effect => Has(effect.skillEffectData.name)));

        // Upper and lower case count as different, and a missing name matches nothing.
        bool Has(string? name) => name?.Contains(text, StringComparison.Ordinal) == true;

        // Looks at the motions of the performer and of the targets; a skill without a pattern does
        // not match.
        bool MovesLikeThat(SkillData skill) => skill.motionPatternData is { } pattern && pattern.performerMotionMap.Values.Concat(pattern.targetMotionMap.Values).Any(Has);
    }

    /// <summary>
    /// Lists skills, characters, gear, patterns and effects in this order, and a kind that is left
    /// out counts as empty. The queries run here, so the caller gets finished rows. Only characters
    /// and gear are checked for delivered bundles; the other rows keep the default of true.
    /// </summary>
    static IEnumerable<DebugMasterSearchResultItemParam> TransferResultToParameters(IEnumerable<SkillData> found, IEnumerable<DebugCharacterMasterData>? people = null, IEnumerable<BattleItemData>? items = null,
        IEnumerable<SkillMotionPatternData>? patterns = null, IEnumerable<SkillMotionEffectData>? effects = null) =>
    [
        .. found.Select(static skill => new DebugMasterSearchResultItemParam { skillData = skill }),
        .. (people ?? []).Select(static who => new DebugMasterSearchResultItemParam { charaMasterData = who, isServerContainsThisAssetbundle = DebugCharacterItem.IsServerContainsBattleItem(who.avatarMaster) }),
        .. (items ?? []).Select(static item => new DebugMasterSearchResultItemParam { itemData = item, isServerContainsThisAssetbundle = item.isExistItemAssetBundle }),
        .. (patterns ?? []).Select(static pattern => new DebugMasterSearchResultItemParam { motionPatternData = pattern }),
        .. (effects ?? []).Select(static effect => new DebugMasterSearchResultItemParam { motionEffectData = effect }),
    ];
}
