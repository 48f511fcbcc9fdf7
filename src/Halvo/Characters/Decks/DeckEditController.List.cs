using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The cards to choose from, in the order that the player likes.</summary>
public sealed partial class DeckEditController
{
    public void UpdateSkillCardFilterAndSortData()
    {
        UpdateList();
        scrollRect.PageChangeAnimation(0, isMoveFromHead: false);
    }

    [Layout]
    public void OnClickSort()
    {
        if (isDragging) return;
        sort = (Sort)(((int)sort + 1) % 3);
        ShowSort();
        UpdateSkillCardFilterAndSortData();
    }

    bool IsUsable(SkillCardListItemParam card) => Master is { } master && card.skillMasterData is { } skill && skill.usableType switch
    {
        Skill.UsableType.Character => skill.characterMasterId == master.id,
        Skill.UsableType.Job => skill.jobId == master.jobId,
        _ => true,
    };

    void UpdateList()
    {
        var usable = cards.FindAll(IsUsable);
        var shown = toggleTabFilter.Filter(usable).OrderByDescending(static card => card.skillMasterData!.isCharacterSkill).ThenBy(card => sort switch
        {
            Sort.Rarity => -card.skillMasterData!.rarity,
            Sort.Ap => card.skillMasterData!.consumeAp,
            _ => -card.skillLevel,
        }).ThenBy(static card => card.skillId).ToList();
        scrollList.Show(shown);
        scrollRect.UpdatePagerStatus();
        displayAmount.Value = $"{shown.Count}";
        havingAmount.Value = $"/{usable.Count}";
        noItem.Object.Active = shown.Count == 0;
        noItem.FadeTo(shown.Count == 0 ? 1 : 0, 0.2);
    }

    void ShowSort() => sortButton.text = sort switch
    {
        Sort.Rarity => "レアリティ順",
        Sort.Ap => "低AP順",
        _ => "レベル順",
    };
}
