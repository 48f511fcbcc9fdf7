/*
 * Fills a scroll list with the battle items that match a character's avatar type and a category.
 * The caller sets totalBattleItemDatas before Setup, which empties the list and filters them anew.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The gear that fits somebody.</summary>
public sealed class DebugBattleItemButtonList : ScrollList<DebugBattleItemButtonParam>
{
    public List<BattleItemData> totalBattleItemDatas { get; set; } = [];

    /// <param name="category">Null for all that is seen on a figure.</param>
    public void Setup(BattleItem.CategoryType? category, DebugCharacterMasterData charaMasterData, Action<BattleItemData>? OnClickBattleItem)
    {
        Clear(true);
        // A null category lets through everything but accessories, and the rows then show their
        // category.
        Append(totalBattleItemDatas.Where(item => item.avatarType == charaMasterData.avatarMaster?.avatarType && (category == null ? item.categoryType != BattleItem.CategoryType.Accessory : item.categoryType == category))
            .Select(item => new DebugBattleItemButtonParam(charaMasterData, item, OnClickBattleItem, category == null)));
    }
}
