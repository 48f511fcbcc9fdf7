namespace Ardun.Rendering;

public interface INotifyContentChanged<T>
{
    /// <summary>The listener is held weakly: telling it keeps nothing alive.</summary>
    void AddListener(IReceiveContentChanged<T> listener);

    void RemoveListener(IReceiveContentChanged<T> listener);
}
