/*
 * Gives each param of a line to the cell at the same place, switches off the cells beyond the end
 * and can let the pieces fall in.
 */
using Engine;

namespace Halvo;

/// <summary>A shelf with its pieces.</summary>
public sealed class EquipBattleItemGridListItem : BattleItemGridListItem
{
    const float DropFrom = 620;

    [Layout] EquipBattleItem[] equipBattleItems = [];
    [Layout] UiRect? pieces = null;
    [Layout] SceneObject? shelf = null;
    [Layout] SceneObject? saleShelf = null;

    /// <summary>Everything falls onto the shelf from above.</summary>
    public void Drop(double delay)
    {
        if (pieces == null) return;
        // Lifted at once, before the wait, or the pieces of a later shelf would be seen in place
        // first.
        pieces.Y = DropFrom;
        new Sequence().Wait(delay).Append(pieces.MoveYTo(0, 0.3).Ease(Ease.OutBack));
    }

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var items = data!.items;
        for (var i = 0; i < equipBattleItems.Length; i++)
        {
            equipBattleItems[i].Object.Active = i < items.Count;
            if (i < items.Count) equipBattleItems[i].Setup((EquipItemListItemParam)items[i]);
        }
        if (shelf == null || saleShelf == null) return;
        // The first param speaks for the line, as SetMode gives all the same mode; an empty line
        // gets the normal shelf.
        saleShelf.Active = items.Count > 0 && ((EquipItemListItemParam)items[0]).mode == EquipItemListItem.Mode.MultiSell;
        shelf.Active = !saleShelf.Active;
    }
}
