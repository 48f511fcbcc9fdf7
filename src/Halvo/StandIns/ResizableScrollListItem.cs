using System.Numerics;

namespace Halvo;

public abstract class ResizableScrollListItem<T> : BaseScript where T : class, IResizableScrollListItemData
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

    protected virtual void OnDidUpdateData() { }

    protected virtual void OnDidClearData() { }
}
