/*
 * Cuts the entries into lines and gives each line to a row of the scroll list. Setup replaces the
 * data, and OnDidUpdateData of the row fills its cells from it. UpdateContent runs that same step
 * again for the displayed rows, so changes made in the entries show without a new Setup.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Gear in rows of cells.</summary>
public sealed class BattleItemGridList : ResizableScrollList<BattleItemGridListData>
{
    [Layout] BattleItemGridListItem itemTemplate = null!;
    /// <summary>
    /// Must not exceed the number of cells in a row, or the entries beyond them are not shown.
    /// </summary>
    [Layout] int itemPerLine = 6;

    public void Setup(IEnumerable<BattleItemListItemParam> entries)
    {
        ClearData();
        // With 6 to a line, 14 entries make lines of 6, 6 and 2.
        Append(entries.Chunk(itemPerLine).Select(line => new BattleItemGridListData(itemTemplate.Object, line)));
    }

    /// <summary>Marks and labels have changed.</summary>
    public void UpdateContent()
    {
        foreach (var row in displayedItems) row.OnDidUpdateData();
    }
}

public sealed record BattleItemGridListData(SceneObject itemPrefab, IReadOnlyList<BattleItemListItemParam> items) : IResizableScrollListItemData;

public class BattleItemGridListItem : ResizableScrollListItem<BattleItemGridListData>
{
    [Layout] Vector2 contentSize = new(786, 139);
    [Layout] BattleItemGridItem[] gridItems = [];

    public override Vector2 OnUpdateSize() => contentSize;

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        for (var i = 0; i < gridItems.Length; i++)
        {
            // The last line may be short; its spare cells are switched off and keep their old
            // content.
            gridItems[i].Object.Active = i < data!.items.Count;
            if (i < data.items.Count) gridItems[i].Setup(data.items[i]);
        }
    }
}
