using System;
using System.Threading;

namespace Ardun.Threading;

/// <summary>
/// A plain object that is called every frame while it is enabled and has handlers; all of them in the order of their ids.
/// </summary>
public class CoreComponent : DispatcherObject
{
    static int lastId;

    readonly int id = Interlocked.Increment(ref lastId);
    bool isEnabled = true;
    Action? gameUpdated;
    Action? gameFrameEnded;

    public event Action GameUpdated
    {
        add => ChangeHandlers(ref gameUpdated, gameUpdated + value);
        remove => ChangeHandlers(ref gameUpdated, gameUpdated - value);
    }

    public event Action GameFrameEnded
    {
        add => ChangeHandlers(ref gameFrameEnded, gameFrameEnded + value);
        remove => ChangeHandlers(ref gameFrameEnded, gameFrameEnded - value);
    }

    public int Id
    {
        get
        {
            VerifyAccess();
            return id;
        }
    }

    public bool IsEnabled
    {
        get
        {
            VerifyAccess();
            return isEnabled;
        }
        set
        {
            VerifyAccess();
            if (isEnabled == value) return;
            isEnabled = value;
            CoreComponentUpdates.Refresh(this, id);
            if (value) OnEnabled();
            else OnDisabled();
        }
    }

    internal bool NeedUpdate => isEnabled && (gameUpdated != null || gameFrameEnded != null);

    internal void RaiseGameUpdated() => gameUpdated?.Invoke();

    internal void RaiseGameFrameEnded() => gameFrameEnded?.Invoke();

    protected virtual void OnEnabled() { }

    protected virtual void OnDisabled() { }

    void ChangeHandlers(ref Action? handlers, Action? changed)
    {
        VerifyAccess();
        handlers = changed;
        CoreComponentUpdates.Refresh(this, id);
    }
}
