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
        add => AddHandler(ref gameUpdated, value);
        remove => RemoveHandler(ref gameUpdated, value);
    }

    public event Action GameFrameEnded
    {
        add => AddHandler(ref gameFrameEnded, value);
        remove => RemoveHandler(ref gameFrameEnded, value);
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
            if (value)
            {
                StartUpdate(this);
                OnEnabled();
            }
            else
            {
                StopUpdate(this);
                OnDisabled();
            }
        }
    }

    internal bool NeedUpdate => isEnabled && (gameUpdated != null || gameFrameEnded != null);

    /// <summary>Lists the component if it is enabled and has handlers.</summary>
    public static void StartUpdate(CoreComponent component)
    {
        if (component.NeedUpdate) CoreComponentUpdates.Add(component.id, component);
    }

    /// <summary>Unlists the component unless it is still enabled and has handlers.</summary>
    public static void StopUpdate(CoreComponent component)
    {
        if (!component.NeedUpdate) CoreComponentUpdates.Remove(component.id);
    }

    internal void RaiseGameUpdated() => gameUpdated?.Invoke();

    internal void RaiseGameFrameEnded() => gameFrameEnded?.Invoke();

    protected virtual void OnEnabled() { }

    protected virtual void OnDisabled() { }

    void AddHandler(ref Action? handlers, Action handler)
    {
        VerifyAccess();
        handlers += handler;
        StartUpdate(this);
    }

    void RemoveHandler(ref Action? handlers, Action handler)
    {
        VerifyAccess();
        handlers -= handler;
        StopUpdate(this);
    }
}
