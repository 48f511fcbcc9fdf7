/*
 * Turns a flat sequence of skill cards into rows: each setup drops the old rows, cuts the cards
 * into chunks and scrolls back to the start.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Skill cards in rows.</summary>
public sealed class SkillCardGridList : ResizableScrollList<SkillCardGridListData>
{
    [Layout] SkillCardGridListItem itemPrefab = null!;
    /// <summary>
    /// At most as many as the row prefab has cells, since cards beyond them are not shown.
    /// </summary>
    [Layout] int itemPerLine = 6;

    public void Setup(IEnumerable<SkillCardListItemParam> listDatas)
    {
        ClearData();
        Append(listDatas.Chunk(itemPerLine).Select(cards => new SkillCardGridListData(itemPrefab, cards)));
        scrollRect.Content!.Y = 0;
    }

    public new void Clear() => ClearData();

    public void UpdateContent()
    {
        foreach (var row in displayedItems) row.OnDidUpdateData();
    }
}
