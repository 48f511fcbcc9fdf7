using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Makes all its rows at once and puts them below each other.</summary>
public abstract class ResizableScrollList<T> : BaseScript where T : class, IResizableScrollListItemData
{
    [Layout] public ScrollView scrollRect { get; private set; } = null!;

    public void Append(IEnumerable<T> records)
    {
        var content = scrollRect.Content!;
        foreach (var record in records)
        {
            var row = SceneObject.Instantiate(record.itemPrefab, content.Object);
            var item = row.Get<ResizableScrollListItem<T>>()!;
            item.data = record;
            row.Rect.Size = item.OnUpdateSize();
        }
        Layout.Now(content);
    }
}
