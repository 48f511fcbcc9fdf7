/*
 * Shows one battle item as a row of a scroll list and hands the item to a callback when the row is
 * tapped. The parameter object carries the item, the character's own items and the callback; when
 * the row's data changes, the item is set up again and the row is marked by whether its asset
 * bundle exists.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class DebugBattleItemButtonParam(DebugCharacterMasterData charaMasterData, BattleItemData itemData, Action<BattleItemData>? onClickBattleItemButton, bool isShowCategory)
{
    public List<DebugCharacterMasterData.BattleItem> initItems { get; set; } = charaMasterData.battleItems;

    public BattleItemData itemData { get; set; } = itemData;

    public bool isShowCategory { get; set; } = isShowCategory;

    public Action<BattleItemData>? onClickBattleItemButton { get; set; } = onClickBattleItemButton;
}

public sealed class DebugBattleItemButton : ScrollListItem<DebugBattleItemButtonParam>
{
    [Layout] DebugBattleItem battleItem = null!;
    [Layout] Image backgroundImage = null!;
    [Layout] ButtonBase buttonBase = null!;

    /// <summary>
    /// Without data or a callback a tap does nothing.
    /// </summary>
    [Layout] public void OnClickBattleItemButton() => data?.onClickBattleItemButton?.Invoke(data.itemData);

    protected override void OnDidDataUpdated()
    {
        battleItem.Setup(data!.itemData, data.initItems, data.isShowCategory, true);
        DebugRow.Mark(backgroundImage, buttonBase, data.itemData.isExistItemAssetBundle);
    }
}
