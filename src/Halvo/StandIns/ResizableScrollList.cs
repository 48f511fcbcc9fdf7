using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Makes all its rows at once and puts them below each other.</summary>
public abstract class ResizableScrollList<T> : BaseScript where T : class, IResizableScrollListItemData
{
    readonly List<ResizableScrollListItem<T>> rows = [];

    [Layout] public ScrollView scrollRect { get; private set; } = null!;

    public IReadOnlyList<ResizableScrollListItem<T>> displayedItems => rows;

    public void Append(IEnumerable<T> records)
    {
        var content = scrollRect.Content!;
        foreach (var record in records)
        {
            var item = SceneObject.Instantiate(record.itemPrefab, content.Object).Get<ResizableScrollListItem<T>>()!;
            item.Object.Active = true;
            item.data = record;
            item.Rect.Size = item.OnUpdateSize();
            rows.Add(item);
        }
        Layout.Now(content);
    }

    public void ClearData()
    {
        foreach (var row in rows)
        {
            row.Clear();
            row.Object.Destroy();
        }
        rows.Clear();
    }

    public void UpdateScrollListItems()
    {
    }

    protected override void OnDestroy()
    {
        ClearData();
        base.OnDestroy();
    }
}
