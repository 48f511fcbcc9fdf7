using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A row of a <see cref="ResizableScrollList{T}"/>. It shows one record after another: whatever it took for a record it gives back when that is cleared.</summary>
public abstract class ResizableScrollListItem<T> : BaseScript, IUiComponent where T : class, IResizableScrollListItemData
{
    public ResizableScrollList<T>? scrollList { get; private set; }

    /// <summary>Null while the row is idle.</summary>
    public T? data { get; private set; }

    public SceneObject? itemPrefab { get; private set; }

    public UiRect rectTransform { get; private set; } = null!;

    public int? dataIndex { get; private set; }

    /// <summary>The size needed for <see cref="data"/>; asked at every layout, also of idle rows.</summary>
    public abstract Vector2 OnUpdateSize();

    protected virtual void OnInitialize() { }

    protected virtual void OnWillUpdateData() { }

    /// <summary>Shows <see cref="data"/>; the row has its place already.</summary>
    protected internal virtual void OnDidUpdateData() { }

    /// <summary>Also called after a mere measurement.</summary>
    protected virtual void OnWillClearData() { }

    protected virtual void OnDidClearData() { }

    protected virtual string GetItemName(int? dataIndex) => Object.Name;

    protected internal virtual void UpdatePosition(Vector2 position, Vector2 size) => (rectTransform.AnchoredPosition, rectTransform.SizeDelta) = (position, size);

    protected internal virtual void OnHideItem() => rectTransform.LocalPosition = Const.resizableScrollListItemHidePosition;

    internal void Initialize(ResizableScrollList<T> list, SceneObject template)
    {
        (rectTransform, scrollList, itemPrefab) = (Rect, list, template);
        OnInitialize();
    }

    internal Vector2 UpdateSize(int dataIndex, T data)
    {
        (this.dataIndex, this.data) = (dataIndex, data);
        return OnUpdateSize();
    }

    internal void UpdateData(int dataIndex, T data, Vector2 position, Vector2 size)
    {
        OnWillUpdateData();
        (this.dataIndex, this.data) = (dataIndex, data);
        Object.Active = true;
        Object.Name = GetItemName(dataIndex);
        UpdatePosition(position, size);
        OnDidUpdateData();
    }

    internal void ClearData()
    {
        OnWillClearData();
        (dataIndex, data) = (null, null);
        Object.Name = GetItemName(null);
        OnHideItem();
        OnDidClearData();
    }
}
