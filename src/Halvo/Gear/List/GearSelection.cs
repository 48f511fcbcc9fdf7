using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pieces chosen from a list, numbered in the order in which they were chosen.</summary>
public sealed class GearSelection(int limit)
{
    readonly List<UserBattleItemData> items = [];

    public IReadOnlyList<UserBattleItemData> Items => items;

    public bool IsFull => items.Count >= limit;

    public bool Contains(UserBattleItemData gear) => items.Exists(item => item.id == gear.id);

    /// <summary>Chooses a piece or puts it back. False when there is no room for it.</summary>
    public bool Toggle(UserBattleItemData gear, IEnumerable<EquipItemListItemParam> rows)
    {
        if (items.RemoveAll(item => item.id == gear.id) == 0)
        {
            if (IsFull) return false;
            items.Add(gear);
        }
        Number(rows);
        return true;
    }

    public void Clear(IEnumerable<EquipItemListItemParam> rows)
    {
        items.Clear();
        Number(rows);
    }

    public void Number(IEnumerable<EquipItemListItemParam> rows)
    {
        var places = items.Select(static (item, i) => (item.id, place: i + 1)).ToDictionary(static pair => pair.id, static pair => pair.place);
        foreach (var row in rows) row.selectedIndex = row.userBattleItem is { } owned ? places.GetValueOrDefault(owned.id) : 0;
    }
}
