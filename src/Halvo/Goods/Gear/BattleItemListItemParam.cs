using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>An entry of a list of gear. Without gear it takes off what is worn.</summary>
/// <param name="gear">The kind.</param>
/// <param name="owned">The piece, where pieces count and not kinds.</param>
/// <param name="onClickItem">Answers whether the entry flashes.</param>
public class BattleItemListItemParam(BattleItemData? gear, UserBattleItemData? owned, Func<BattleItemListItemParam, bool> onClickItem)
{
    public enum DisableReason
    {
        None = 0,

        /// <summary>More than the character can carry.</summary>
        LowCost = 1,

        /// <summary>Worn in another place for accessories.</summary>
        Equipped = 2,
    }

    public BattleItemData? battleItem { get; } = gear;

    public UserBattleItemData? userBattleItem { get; } = owned;

    public Func<BattleItemListItemParam, bool> onClickItem { get; } = onClickItem;

    public DisableReason disableReason { get; set; }

    public bool isSelected { get; set; }

    /// <summary>The look with which a character came.</summary>
    public bool isInitialItem { get; init; }

    public bool isClickable => disableReason != DisableReason.Equipped;
}
