using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A piece that the player owns, in a list of which several can be chosen.</summary>
/// <param name="owned">Null for an empty place.</param>
/// <param name="mode">What a tap does.</param>
/// <param name="onClickItem">Answers whether the cell flashes.</param>
public sealed class EquipItemListItemParam(UserBattleItemData? owned, EquipItemListItem.Mode mode, Func<BattleItemListItemParam, bool> onClickItem)
    : BattleItemListItemParam(owned?.battleItemData, owned, onClickItem)
{
    /// <summary>Its place in the selection, from 1; 0 while it is not chosen.</summary>
    public int selectedIndex { get; set; }

    public EquipItemListItem.Mode mode { get; set; } = mode;

    /// <summary>It cannot be given away: worn, or protected.</summary>
    public bool isRefused => mode != EquipItemListItem.Mode.ItemList && userBattleItem is { } owned && !owned.IsSellable();
}
