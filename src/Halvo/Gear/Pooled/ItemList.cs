using System.Collections.Generic;
using Ardun.Collections;
using Engine;

namespace Halvo;

/// <summary>
/// Has a light row for every entry, which its content lays out, and lends bodies from a pool to those in sight. Of each kind of body only
/// one such list can be there at a time.
/// </summary>
public abstract class ItemList<T> : BaseScript, IUiComponent where T : ItemListContent
{
    readonly List<ItemListItem> _items = [];

    [Layout] T contentTemplate = null!;
    [Layout] ItemListItem itemTemplate = null!;
    [Layout] public ScrollView scrollRect { get; private set; } = null!;

    public IReadOnlyList<ItemListItem> items => _items;

    /// <summary>Scrolling changes which rows have bodies.</summary>
    public bool isCheckArea { get; set; } = true;

    public void Append(IEnumerable<BattleItemListItemParam> entries)
    {
        foreach (var entry in entries) Add(entry);
        UpdateContent();
    }

    /// <summary>Rows that are there already are used for the new entries.</summary>
    public void Override(IReadOnlyList<BattleItemListItemParam> entries)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (i < _items.Count) _items[i].Setup(entries[i]);
            else Add(entries[i]);
        }
        RemoveFrom(entries.Count);
        UpdateContent();
    }

    public void Clear()
    {
        isCheckArea = false;
        RemoveFrom(0);
        isCheckArea = true;
    }

    /// <summary>Rows have moved, or what they show has changed.</summary>
    public void UpdateContent()
    {
        if (!isCheckArea) return;
        Layout.Now(scrollRect.Content!);
        var (top, height) = (scrollRect.Content!.AnchoredPosition.Y, scrollRect.Viewport!.Height);
        foreach (var item in _items)
        {
            var middle = -item.Rect.AnchoredPosition.Y;
            var isInSight = middle + item.Rect.Height / 2 > top && middle - item.Rect.Height / 2 < top + height;
            if (isInSight) item.OnShow(this);
            else item.OnHide(this);
        }
    }

    public T ObtainContent() => ObjectPool<T>.Obtain();

    public void ReturnContent(T content)
    {
        content.Object.SetParent(Object);
        ObjectPool<T>.Return(content);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        scrollRect.OnValueChanged.Add(_ => UpdateContent());
        ObjectPool<T>.Initialize(() =>
        {
            var body = SceneObject.Instantiate(contentTemplate, Object);
            body.Object.Active = false;
            return body;
        });
    }

    protected override void OnDestroy()
    {
        ObjectPool<T>.Shutdown();
        base.OnDestroy();
    }

    void Add(BattleItemListItemParam entry)
    {
        var item = SceneObject.Instantiate(itemTemplate, scrollRect.Content!.Object);
        item.Setup(entry);
        _items.Add(item);
    }

    void RemoveFrom(int first)
    {
        for (var i = first; i < _items.Count; i++)
        {
            _items[i].OnHide(this);
            _items[i].Object.Destroy();
        }
        _items.RemoveRange(first, _items.Count - first);
    }
}
