using Engine;

namespace Halvo;

/// <summary>An item of a <see cref="ScrollList{T}"/>. It shows one record after another.</summary>
public abstract class ScrollListItem<T> : BaseScript, IUiComponent
{
    ScrollList<T>? _scrollList;

    /// <summary>Set once.</summary>
    public ScrollList<T>? scrollList
    {
        get => _scrollList;
        set => _scrollList ??= value;
    }

    /// <summary>Null while the item is idle.</summary>
    public int? dataIndex { get; private set; }

    public T? data { get; private set; }

    public virtual void UpdateData(int dataIndex, T data)
    {
        OnWillDataUpdated();
        (this.dataIndex, this.data) = (dataIndex, data);
        OnDidDataUpdated();
        Object.Active = true;
    }

    public virtual void ClearData()
    {
        Object.Active = false;
        dataIndex = null;
    }

    protected virtual void OnWillDataUpdated() { }

    /// <summary>Shows <see cref="data"/>.</summary>
    protected abstract void OnDidDataUpdated();

    protected internal virtual void OnWillItemDestroy() { }

    /// <summary>Takes the own record out of the list.</summary>
    public virtual void Remove()
    {
        if (dataIndex is { } index) scrollList?.RemoveAt(index, 1);
    }
}
