using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Everything that fits one place of a character, compared with what he wears there.</summary>
public sealed class EquipListController : BaseScript
{
    [Inject] GeneralPopupManager generalPopupManager = null!;
    [Layout] CharaStatusController statusController = null!;
    [Layout] UserBattleItemDetail detail = null!;
    [Layout] EquipEquipmentViewItem wornItem = null!;
    [Layout] UiRect iconRoot = null!;
    [Layout] Text level = null!;
    [Layout] SceneObject wearerRoot = null!;
    [Layout] BattleItemGridList battleItemList = null!;
    [Layout] CharaAbilityViewItem equipCost = null!;
    [Layout] PlateButton changeButton = null!;
    [Layout] SceneObject filteredIcon = null!;

    readonly List<BattleItemListItemParam> entries = [];
    CharaStatusController.EquipCategory category;
    UserBattleItemData? equippedItem;
    UserBattleItemData? selectedItem;
    CharacterThumbnail? wearer;
    Sequence? jumping;
    int equippedCost;
    EquipItemFilterAndSortData? filterAndSortData;

    /// <summary>The server has taken a change.</summary>
    public bool isChanged { get; private set; }

    public bool isDirty => equippedItem?.id != selectedItem?.id;

    bool IsAccessory => category >= CharaStatusController.EquipCategory.Accessory1;

    CharacterLargeData Character => statusController.character;

    /// <summary>The three accessories after a change. Taking one off moves the later ones up.</summary>
    public static long?[] ChangeAccessories(IReadOnlyList<long?> worn, int place, long? chosen)
    {
        var changed = worn.ToList();
        changed[place] = chosen;
        if (chosen != null) return [.. changed];
        var left = changed.Where(static id => id != null).ToList();
        return [left.ElementAtOrDefault(0), left.ElementAtOrDefault(1), left.ElementAtOrDefault(2)];
    }

    public void Setup(CharaStatusController.EquipCategory category, UserBattleItemData? worn)
    {
        (this.category, equippedItem, isChanged) = (category, worn, false);
        sceneManager.GetActiveScene<CharaStatusScene>()?.ShowHeader("CharaStatusEquip");
        equippedCost = Character.equippedCost - (worn?.equipCost ?? 0);
        detail.SetCategory(category.GetCategoryType());
        wornItem.SetCategory(category);
        wornItem.Setup(null, worn);
        CreateList();
        SetUserBattleItem(worn);
        UpdateList();
    }

    public void ClearList() => battleItemList.ClearData();

    [Layout]
    public void OnClickSortButton() => EquipItemSortFilterPopupScene.Open(sceneManager, new(filterAndSortData!, changed =>
    {
        filterAndSortData = changed;
        UpdateList();
    }));

    /// <summary>A piece has been enhanced meanwhile.</summary>
    public void UpdateEnhancedBattleItem()
    {
        UserBattleItemData? Again(UserBattleItemData? item) => MyUserData.Instance!.userBattleItems.Find(owned => owned.id == item?.id);
        equippedItem = Again(equippedItem);
        CreateList();
        SetUserBattleItem(Again(selectedItem));
        UpdateList();
    }

    [Layout]
    public void OnClickChangeEquip()
    {
        if (!isDirty) statusController.OnClickBackButton();
        else if (selectedItem is { equippedCharacterId: not 0 } worn && worn.equippedCharacterId != Character.id)
        {
            generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
                .SetTitle("確認").SetMessage("他のキャラクターの装備を外して、\nこのキャラクターに装備します。")
                .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(ChangeEquipApi).Open();
        }
        else ChangeEquipApi();
    }

    void ChangeEquipApi()
    {
        var characters = Services.Get<CharacterService>();
        Operation call;
        if (IsAccessory)
        {
            var worn = statusController.equipItems;
            var ids = ChangeAccessories(
                [worn[CharaStatusController.EquipCategory.Accessory1]?.id, worn[CharaStatusController.EquipCategory.Accessory2]?.id, worn[CharaStatusController.EquipCategory.Accessory3]?.id],
                category - CharaStatusController.EquipCategory.Accessory1, selectedItem?.id);
            call = characters.BattleItemEquipAccessory(Character.id, ids[0], ids[1], ids[2]);
        }
        else call = selectedItem is { } chosen ? characters.BattleItemEquip(Character.id, chosen.id) : characters.BattleItemUnequip(Character.id, category.GetCategoryType());
        call.OnCompleted(change =>
        {
            if (!change.Success || this.IsGone()) return;
            SoundData.Play(selectedItem == null ? SoundData.SkillGearItemSe.DeckCardOff : SoundData.SkillGearItemSe.DeckCardOn);
            (equippedItem, isChanged) = (selectedItem, true);
            statusController.OnClickBackButton();
        });
    }

    void SetUserBattleItem(UserBattleItemData? item)
    {
        selectedItem = item;
        detail.Setup(item, equippedItem);
        level.Value = item == null ? "" : $"Lv.{item.level}";
        ShowWearer(item is { equippedCharacterId: > 0 } ? MyUserData.Instance!.GetCharacterFromId(item.equippedCharacterId) : null);
        jumping?.Finish();
        jumping = new Sequence().Append(iconRoot.ScaleTo(1.3f, Const.spf)).Append(iconRoot.ScaleTo(0.7f, Const.spf)).Append(iconRoot.ScaleTo(1.1f, 2 * Const.spf)).Append(iconRoot.ScaleTo(1, Const.spf));
        var total = equippedCost + (item?.equipCost ?? 0);
        equipCost.SetText($"{total}", $"{Character.maxEquipCost}");
        if (total > Character.maxEquipCost) equipCost.SetTextColor(Const.HalvoAlert, false);
        else equipCost.ResetTextColor();
        changeButton.SetInteractable(item == null || total <= Character.maxEquipCost);
        foreach (var entry in entries) entry.isSelected = item != null && entry.userBattleItem?.id == item.id;
        battleItemList.UpdateContent();
    }

    void ShowWearer(CharacterLargeData? character)
    {
        wearerRoot.Active = character != null;
        if (character == null) return;
        wearer ??= CharacterThumbnail.CreateMediumThumbnail(wearerRoot);
        wearer.SetData(character);
    }

    bool OnClickItem(BattleItemListItemParam entry)
    {
        if (entry.userBattleItem?.id == selectedItem?.id) return false;
        SetUserBattleItem(entry.userBattleItem);
        return true;
    }

    void CreateList()
    {
        entries.Clear();
        var elsewhere = IsAccessory ? statusController.equipItems.Where(place => place.Key >= CharaStatusController.EquipCategory.Accessory1 && place.Key != category).Select(static place => place.Value?.id).ToHashSet() : [];
        foreach (var item in MyUserData.Instance!.userBattleItems)
        {
            if (item.battleItemData is not { } gear || gear.categoryType != category.GetCategoryType()) continue;
            if (gear.avatarType != Models.Data.Character.AvatarType.None && gear.avatarType != Character.avatarMaster!.avatarType) continue;
            if (gear.canEquipCharacterMasterId != 0 && gear.canEquipCharacterMasterId != Character.characterMasterId) continue;
            entries.Add(new BattleItemListItemParam(gear, item, OnClickItem)
            {
                disableReason = elsewhere.Contains(item.id) ? BattleItemListItemParam.DisableReason.Equipped
                    : equippedCost + item.equipCost > Character.maxEquipCost ? BattleItemListItemParam.DisableReason.LowCost : BattleItemListItemParam.DisableReason.None,
            });
        }
    }

    void UpdateList()
    {
        filterAndSortData ??= new EquipItemFilterAndSortData(EquipItemFilterAndSortData.SceneType.VisualEquipList);
        filteredIcon.Active = filterAndSortData.IsFiltered();
        battleItemList.Setup(filterAndSortData.Apply(entries).Prepend(new BattleItemListItemParam(null, null, OnClickItem)));
    }
}
