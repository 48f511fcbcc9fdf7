/*
 * Fills the scrolling list of collections: a header row, then one row for each open collection by
 * sortOrder. Setup rebuilds it around a target, IsShowing tells whether the open collections still
 * match the rows, and UpdateDisplayItems only refreshes the rows on display. Setup and IsShowing
 * both go through FindOpen, so that they agree on choice and order.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CollectionPartsList : ResizableScrollList<CollectionPartsListData>
{
    const int PreparedRows = 4;

    [Layout] CollectionPartsListHeader headerTemplate = null!;
    [Layout] CollectionPartsListItem itemTemplate = null!;

    /// <param name="targetCollectionId">The treasure in the middle.</param>
    /// <param name="onClickExchange">Opens its rewards.</param>
    public void Setup(long targetCollectionId, Action<CollectionData> onClickExchange)
    {
        var rows = FindOpen(DateTimeUtil.Now).Select(row => new CollectionPartsListData(itemTemplate.Object, row, onClickExchange)).Prepend(new(headerTemplate.Object)).ToList();
        // The header takes index 0, so the third collection is at 3. An id that is not in the list
        // gives -1, which becomes 0, the header.
        var target = Math.Max(0, rows.FindIndex(row => row.collectionData?.id == targetCollectionId));
        ClearData();
        Append(rows, new OffsetParam(target, 0.5f, scrollRect.Viewport?.Height / 2 ?? 0, withinViewport: true));
    }

    /// <summary>
    /// The header has no collectionData and drops out in OfType. A changed order counts as a
    /// difference, just like a missing or a new collection.
    /// </summary>
    public bool IsShowing(DateTime now) => FindOpen(now).SequenceEqual(itemsData.Select(static row => row.data.collectionData).OfType<CollectionData>());

    public void UpdateDisplayItems()
    {
        foreach (var row in displayedItems) row.OnDidUpdateData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Prepare(itemTemplate.Object, PreparedRows);
    }

    static IEnumerable<CollectionData> FindOpen(DateTime now) => MasterData.collections.Where(row => row.IsOpen(now)).OrderBy(static row => row.sortOrder);
}
