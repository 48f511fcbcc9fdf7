namespace Ardun.Threading;

/// <summary>An object that belongs to the thread that made it.</summary>
public abstract class DispatcherObject : IDispatcherObject
{
    public virtual Dispatcher Dispatcher { get; } = Dispatcher.Current;

    public virtual void VerifyAccess() => Dispatcher.VerifyAccess();
}
