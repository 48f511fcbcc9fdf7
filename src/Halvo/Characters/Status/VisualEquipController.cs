using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The fitting room: the strength stays, only the clothes change.</summary>
public sealed class VisualEquipController : BaseScript
{
    [Layout] CharaStatusController statusController = null!;
    [Layout] List<VisualEquipItemTab> tabs = [];
    [Layout] BattleItemGridList battleItemList = null!;
    [Layout] HeroFigure preview = null!;
    [Layout] Text avatarType = null!;
    [Layout] PlateButton changeButton = null!;
    [Layout] SceneObject filteredIcon = null!;

    /// <summary>All that he could look like, and what the list shows of it.</summary>
    readonly List<BattleItemListItemParam> entries = [], shown = [];
    VisualEquipItemTab open = null!;
    EquipItemFilterAndSortData? filterAndSortData;

    /// <summary>The server has taken a change.</summary>
    public bool isChanged { get; private set; }

    public bool isDirty => tabs.Exists(tab => tab.battleItemId != Worn(tab.category));

    CharacterLargeData Character => statusController.character;

    public void Setup()
    {
        isChanged = false;
        sceneManager.GetActiveScene<CharaStatusScene>()?.ShowHeader("CharaStatusVisualEquip");
        avatarType.Value = "サイズ:" + Character.avatarMaster!.avatarType.GetShortString();
        foreach (var tab in tabs)
            tab.Setup(Worn(tab.category), Character.GetEquippedBattleItemId(tab.category), ChangeCategory, Character.characterMaster!.canChangeVisuals?.Find(slot => slot.categoryType == tab.category) is not { canChange: true });
        ChangeCategory((tabs.Find(static tab => !tab.isDisabled) ?? tabs[0]).category);
        Preview(isAction: false);
    }

    public void Leave()
    {
        battleItemList.ClearData();
        preview.Leave();
    }

    [Layout]
    public void OnClickSortButton() => EquipItemSortFilterPopupScene.Open(sceneManager, new(filterAndSortData!, changed =>
    {
        filterAndSortData = changed;
        UpdateList();
    }));

    [Layout]
    public void OnClickDetachAll()
    {
        if (tabs.TrueForAll(static tab => tab.battleItemId == null)) return;
        foreach (var tab in tabs)
        {
            tab.SetLook(null);
            tab.Flash();
        }
        Preview(isAction: true);
    }

    [Layout]
    public void OnClickChangeEquip()
    {
        Services.Get<CharacterService>().BattleItemEquipVisual(Character.id, Look(BattleItem.CategoryType.Tops), Look(BattleItem.CategoryType.Bottoms), Look(BattleItem.CategoryType.Glove), Look(BattleItem.CategoryType.Shoes)).OnCompleted(call =>
        {
            if (!call.Success || this.IsGone()) return;
            isChanged = true;
            statusController.OnClickBackButton();
        });

        long? Look(BattleItem.CategoryType category) => tabs.Find(tab => tab.category == category)?.battleItemId;
    }

    int? Worn(BattleItem.CategoryType category) => Character.equippedVisualBattleItem?.GetBattleItemId(category);

    void ChangeCategory(BattleItem.CategoryType category)
    {
        foreach (var tab in tabs) tab.Select(tab.category == category);
        open = tabs.Find(tab => tab.category == category)!;
        entries.Clear();
        entries.AddRange(MyUserData.Instance!.userBattleItems.Select(static item => item.battleItemData).OfType<BattleItemData>()
            .Where(gear => gear.categoryType == category && (gear.avatarType == Models.Data.Character.AvatarType.None || gear.avatarType == Character.avatarMaster!.avatarType)
                && (gear.canEquipCharacterMasterId == 0 || gear.canEquipCharacterMasterId == Character.characterMasterId))
            .DistinctBy(static gear => gear.id)
            .Select(gear => new BattleItemListItemParam(gear, null, OnClickItem)));
        UpdateList();
    }

    /// <summary>Nothing and what he came with stand before all others.</summary>
    void UpdateList()
    {
        filterAndSortData ??= new EquipItemFilterAndSortData(EquipItemFilterAndSortData.SceneType.VisualEquipList);
        filteredIcon.Active = filterAndSortData.IsFiltered();
        shown.Clear();
        shown.Add(new BattleItemListItemParam(null, null, OnClickItem));
        if (BattleItemData.Get(Character.characterMaster!.initialBattleItems?.Find(row => row.categoryType == open.category)?.battleItemId) is { } initial)
            shown.Add(new BattleItemListItemParam(initial, null, OnClickItem) { isInitialItem = true });
        shown.AddRange(filterAndSortData.Apply(entries));
        battleItemList.Setup(shown);
        Mark();
    }

    bool OnClickItem(BattleItemListItemParam entry)
    {
        if (entry.battleItem?.id == open.battleItemId) return false;
        open.SetLook(entry.battleItem?.id);
        open.Flash();
        Preview(isAction: true);
        return true;
    }

    void Preview(bool isAction)
    {
        Mark();
        preview.Dress(new VisualEquipDummyAvatar(Character, tabs.ToDictionary(static tab => tab.category, static tab => tab.battleItemId)), isAction ? preview.PlayEquipped : null);
    }

    void Mark()
    {
        changeButton.SetInteractable(isDirty);
        foreach (var entry in shown) entry.isSelected = entry.battleItem != null && entry.battleItem.id == open.battleItemId;
        battleItemList.UpdateContent();
    }
}
