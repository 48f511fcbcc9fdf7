/*
 * Shows one status effect as a row of a scroll list, drawn wholly from its Param. A click only
 * reports the effect's type. The owner of the rows then sets isSelected on the Param and calls
 * Refresh, since the flag redraws nothing by itself.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A status effect with its icon; green when chosen.</summary>
public sealed class DebugSkillEffectItem : ScrollListItem<DebugSkillEffectItem.Param>
{
    static readonly Color32 onColor = new(0, 128, 0), offColor = new(0, 0, 0, 128);

    [Layout] Image skillEffectIcon = null!;
    [Layout] Image skillEffectBG = null!;
    [Layout] Text effectName = null!;

    [Layout] public void OnClick() => data?.onClick?.Invoke(data.skillEffectType);

    public void Refresh()
    {
        if (data != null) OnDidDataUpdated();
    }

    protected override void OnDidDataUpdated()
    {
        var icon = BattleSkillEffectIconAsset.Find(data!.skillEffectType);
        skillEffectIcon.ReplaceSprite(icon);
        // An effect without an icon has its image switched off.
        skillEffectIcon.Enabled = icon != null;
        skillEffectBG.Color = data.isSelected ? onColor : offColor;
        // Without a text in the master data the name of the enum value is shown. A text such as
        // "HP {0}" reads "HP 1".
        effectName.Value = SkillEffectTypeMasterData.FindText(data.skillEffectType) is { Length: > 0 } text ? text.Replace("{0}", "1", StringComparison.Ordinal) : data.skillEffectType.ToString();
    }

    public sealed class Param(BattleCharacter.SkillEffectType skillEffectType)
    {
        public BattleCharacter.SkillEffectType skillEffectType { get; } = skillEffectType;

        public bool isSelected { get; set; }

        public Action<BattleCharacter.SkillEffectType>? onClick { get; init; }
    }
}
