/*
 * Fills the name, the size, the picture and the value rows for one piece of gear. The Setup for an
 * owned piece compares it with what is worn; the one for a kind takes the values of level 1 and
 * compares nothing. Both send each value through the static Show, which works out the difference
 * and its colour. Rows missing from the layout are skipped. SetCategory is a separate step that
 * Setup does not do.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Name, picture, size and values of a piece of gear, if wanted beside what is worn now.</summary>
public class UserBattleItemDetail : BaseScript, IUiComponent
{
    [Layout("name")] Text itemName = null!;
    [Layout] EquipEquipmentViewItem currentItem = null!;
    [Layout] Text? avatarTypeText = null;
    [Layout] protected CharaAbilityViewItem? itemPower = null;
    [Layout] protected CharaAbilityViewItem? itemTechnique = null;
    [Layout] protected CharaAbilityViewItem? itemDefence = null;
    [Layout] CharaAbilityViewItem? itemCost = null;

    public void SetCategory(BattleItem.CategoryType category) => currentItem.SetCategory(category.GetEquipCategory());

    /// <param name="owned">Null when nothing is chosen.</param>
    /// <param name="equippedItem">What it is compared with. Beside nothing, all of it is a gain.</param>
    public virtual void Setup(UserBattleItemData? owned, UserBattleItemData? equippedItem)
    {
        currentItem.Setup(null, owned);
        ShowHead(owned?.battleItemData);
        // No gear gives a null value and thus an empty row; no worn gear counts as 0, so a power
        // of 120 shows "+120".
        Show(itemPower, owned?.power, equippedItem?.power ?? 0);
        Show(itemTechnique, owned?.technique, equippedItem?.technique ?? 0);
        Show(itemDefence, owned?.defense, equippedItem?.defense ?? 0);
        Show(itemCost, owned?.equipCost, equippedItem?.equipCost ?? 0);
    }

    /// <summary>As it is when one gets it.</summary>
    public void Setup(BattleItemData gear)
    {
        currentItem.Setup(null, gear);
        ShowHead(gear);
        Show(itemPower, gear.GetPowerByLevel(1), null);
        Show(itemTechnique, gear.GetTechniqueByLevel(1), null);
        Show(itemDefence, gear.GetDefenseByLevel(1), null);
        Show(itemCost, gear.equipCost, null);
    }

    static void Show(CharaAbilityViewItem? row, int? value, int? worn)
    {
        // 120 against 100 gives "+20" in orange, 120 against 150 gives "-30" in purple. Equal
        // values, or a null on either side, give no second text and black.
        var diff = value != null && worn != null ? value.Value - worn.Value : 0;
        // A negative number brings its own sign, so only a gain needs one added.
        row?.SetText($"{value}", diff switch { > 0 => $"+{diff}", < 0 => $"{diff}", _ => "" });
        row?.SetTextColor(diff switch { > 0 => Const.HalvoOrange, < 0 => Const.HalvoPurple, _ => Const.HalvoBlack }, true);
    }

    void ShowHead(BattleItemData? gear)
    {
        itemName.Value = gear?.name ?? "未装備";
        // Accessories fit all sizes, whatever their avatarType says.
        if (avatarTypeText != null)
            avatarTypeText.Value = gear == null ? "" : "サイズ:" + (gear.categoryType == BattleItem.CategoryType.Accessory ? "全" : gear.avatarType.GetShortString());
    }
}
