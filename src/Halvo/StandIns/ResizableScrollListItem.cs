using System.Numerics;
using Engine;

namespace Halvo;

public abstract class ResizableScrollListItem<T> : BaseScript, IUiComponent where T : class, IResizableScrollListItemData
{
    T? shown;

    public T? data
    {
        get => shown;
        set
        {
            shown = value;
            OnDidUpdateData();
        }
    }

    public abstract Vector2 OnUpdateSize();

    protected internal virtual void OnDidUpdateData() { }

    protected virtual void OnDidClearData() { }

    internal void Clear()
    {
        shown = null;
        OnDidClearData();
    }
}
