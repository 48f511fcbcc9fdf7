/*
 * Shows one found record in the part of the row made for its kind and reports touches through the
 * callbacks stored in the row's data. OnDidDataUpdated switches the parts on or off and fills the
 * one that fits. A click passes on all five record fields, of which one is set, while a long press
 * turns the record into a search key.
 */
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>A record that was found. A long press writes the key that finds what belongs to it.</summary>
public sealed class DebugMasterSearchResultItem : ScrollListItem<DebugMasterSearchResultItemParam>
{
    [Layout] DebugMotionEffectItem motionEffectItem = null!;
    [Layout] DebugBattleItem battleItem = null!;
    [Layout] DebugCharacterItem characterItem = null!;
    [Layout] SceneObject skillCardTransform = null!;
    [Layout] HalvoSkillCardBase skillCardBase = null!;
    [Layout] Text skillId = null!;
    [Layout] Text skillMotionName = null!;
    [Layout] Image backgroundImage = null!;
    [Layout] ButtonBase buttonBase = null!;

    [Layout] public void OnClickResultItem() => data?.onClickResultItem?.Invoke(data.skillData, data.itemData, data.charaMasterData, data.motionPatternData, data.motionEffectData);

    [Layout]
    public void OnLongPressResultItem()
    {
        // The keys have to fit the prefixes that DebugMasterSearch.Find knows. An effect writes
        // its series and not its own id, because "effect:" looks for series: effect 7 of series 3
        // gives "effect:3". Characters and gear write nothing.
        if (data?.skillData is { } skill) data.onLongPressResultItem?.Invoke("skill:" + Write(skill.id));
        else if (data?.motionEffectData is { } effect) data.onLongPressResultItem?.Invoke("effect:" + Write(effect.motionEffectSeriesId));
        else if (data?.motionPatternData is { } pattern) data.onLongPressResultItem?.Invoke("motion:" + Write(pattern.id));
    }

    protected override void OnDidDataUpdated()
    {
        var row = data!;
        // Each part is set on every update, also to off, so that nothing remains of a record shown
        // here before.
        skillCardTransform.Active = row.skillData != null;
        characterItem.Object.Active = row.skillData == null && row.charaMasterData != null;
        battleItem.Object.Active = row.skillData == null && row.charaMasterData == null && row.itemData != null;
        motionEffectItem.Object.Active = row.motionPatternData != null || row.motionEffectData != null;
        // The branches follow the same order as the switches above, so the part that is filled is
        // the one that is visible.
        if (row.skillData is { } skill)
        {
            skillCardBase.UpdateLayout(skill, true);
            (skillId.Value, skillMotionName.Value) = (Write(skill.id), skill.motionPatternData?.GetImpactMotionName() ?? "");
        }
        else if (row.charaMasterData is { } character) characterItem.Setup(character, false);
        else if (row.itemData is { } item) battleItem.Setup(item, null, true, false);
        else motionEffectItem.Setup(row.motionPatternData, row.motionEffectData);
        DebugRow.Mark(backgroundImage, buttonBase, row.isServerContainsThisAssetbundle);
    }

    static string Write(long id) => id.ToString(CultureInfo.InvariantCulture);
}
