/*
 * Fills a row with the category, name, icon and number of one piece of gear, and cancels or frees
 * the icon through its PictureSlot when the row is destroyed.
 */
using System.Collections.Generic;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A piece of gear with its icon. What somebody wears from the beginning is marked.</summary>
public sealed class DebugBattleItem : Component, IUiComponent
{
    const string InitialMark = "<color=yellow>[初期]</color>";

    readonly PictureSlot _icon = new();

    [Layout] Text categoryText = null!;
    [Layout] Text itemName = null!;
    [Layout] Image itemIcon = null!;
    [Layout] Text battleItemId = null!;

    public void Setup(BattleItemData itemData, List<DebugCharacterMasterData.BattleItem>? initItems, bool isShowCategory, bool isShortCategoryName)
    {
        var category = itemData.categoryType.ToString();
        // The short form is the first letter alone, "T" for Tops; the long form puts the avatar
        // type before the category.
        categoryText.Value = isShortCategoryName ? category[..1] : $"{itemData.avatarType}・{category}";
        categoryText.Object.Active = isShowCategory;
        itemName.Value = itemData.name;
        // Without an icon bundle the loader gives null instead of a task.
        _icon.LoadInto(itemIcon, token => itemData.isExistIconAssetBundle ? itemData.LoadThumbnailAsync(itemIcon.Object, token) : null);
        // A null initItems means that nothing is marked.
        battleItemId.Value = itemData.id.ToString(CultureInfo.InvariantCulture) + (initItems?.Exists(item => item.battleItemId == itemData.id) == true ? InitialMark : "");
    }

    protected override void OnDestroy() => _icon.Dispose();
}
