using System.Threading;

namespace Ardun.Threading;

/// <summary>Marks the main thread. What is awaited there resumes on a pool thread, so the game waits with operations instead.</summary>
public sealed class DispatcherSynchronizationContext(Dispatcher dispatcher) : SynchronizationContext
{
    public Dispatcher Dispatcher { get; } = dispatcher;
}
