using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Tabs above the list. The button before them changes by what they divide the cards.</summary>
public sealed class DeckEditToggleTabFilter : BaseScript, IUiComponent
{
    const float Overlap = 2;

    [Layout] DeckEditController controller = null!;
    [Layout] List<DeckEditToggleTabFilterItem> items = [];
    [Layout] PlateButton modeButton = null!;

    readonly List<Division> divisions = [];
    CharacterMasterData? master;
    Mode mode;
    int currentTabIndex;

    public enum Mode
    {
        CanEquip = 0,
        FilterType = 1,
        SkillCategory = 2,
        ConsumeAp = 3,
    }

    /// <summary>What the tabs of a mode say, and which cards lie below each.</summary>
    public static IEnumerable<Division> GetDivisions(Mode mode, CharacterMasterData hero) => mode switch
    {
        Mode.CanEquip =>
        [
            new("全キャラ使用可", static card => card.skillMasterData is { jobId: null, characterMasterId: null }),
            new($"{hero.job?.name}専用", card => card.skillMasterData?.jobId == hero.jobId),
            new($"{hero.npc?.name.Replace(" ", "", StringComparison.Ordinal)}専用", card => card.skillMasterData?.characterMasterId == hero.id),
        ],
        Mode.FilterType => new[] { ("単体攻撃", Skill.Type.UnitAttack), ("範囲攻撃", Skill.Type.MultipleAttack), ("特殊攻撃", Skill.Type.SpecialAttack), ("回復", Skill.Type.Heal), ("補助", Skill.Type.Support) }
            .Select(static kind => new Division(kind.Item1, card => card.skillMasterData?.types.Contains(kind.Item2) == true)),
        Mode.SkillCategory => new[] { ("威力", Skill.ValueType.Power), ("技術", Skill.ValueType.Technique), ("回復", Skill.ValueType.Heal), ("その他", Skill.ValueType.None) }
            .Select(static kind => new Division(kind.Item1, card => card.cardData.skillValueType == kind.Item2)),
        _ => new[] { ("～2", 2), ("3", 3), ("4", 4), ("5", 5), ("6～", 6) }
            .Select(static kind => new Division(kind.Item1, card => Math.Clamp(card.skillMasterData!.consumeAp, 2, 6) == kind.Item2)),
    };

    public void Setup(CharacterMasterData hero)
    {
        master = hero;
        UpdateMode();
    }

    public IEnumerable<SkillCardListItemParam> Filter(IEnumerable<SkillCardListItemParam> cards) =>
        currentTabIndex == 0 ? cards : cards.Where(divisions[currentTabIndex - 1].Contains);

    /// <summary>Leads the eye to the tab of all cards.</summary>
    public void FlashCommonTab() => items[0].Flash();

    [Layout]
    public void OnClickToggle()
    {
        mode = (Mode)(((int)mode + 1) % 4);
        UpdateMode();
        controller.UpdateSkillCardFilterAndSortData();
    }

    public void OnClickItem(DeckEditToggleTabFilterItem item)
    {
        currentTabIndex = items.IndexOf(item);
        ShowSelected();
        controller.UpdateSkillCardFilterAndSortData();
    }

    void UpdateMode()
    {
        modeButton.text = mode switch
        {
            Mode.CanEquip => "編成可能",
            Mode.FilterType => "種類別",
            Mode.SkillCategory => "スキル種別",
            _ => "消費AP別",
        };
        divisions.Clear();
        divisions.AddRange(GetDivisions(mode, master!));
        var left = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.Active = i <= divisions.Count;
            if (i > divisions.Count) continue;
            items[i].UpdateText(i == 0 ? "すべて" : divisions[i - 1].Label);
            items[i].Rect.X = left;
            left += items[i].Rect.Width - Overlap;
        }
        currentTabIndex = 0;
        ShowSelected();
    }

    void ShowSelected()
    {
        for (var i = 0; i < items.Count; i++) items[i].SetSelected(i == currentTabIndex);
    }

    public sealed record Division(string Label, Func<SkillCardListItemParam, bool> Contains);
}
