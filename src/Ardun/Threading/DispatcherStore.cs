using System.Runtime.CompilerServices;
using System.Threading;

namespace Ardun.Threading;

/// <summary>Finds the dispatcher of any thread. It goes with its thread.</summary>
public static class DispatcherStore
{
    static readonly ConditionalWeakTable<Thread, Dispatcher> Dispatchers = new();

    public static Dispatcher? GetForThread(Thread thread) => Dispatchers.TryGetValue(thread, out var found) ? found : null;

    public static void Add(Dispatcher dispatcher) => Dispatchers.AddOrUpdate(dispatcher.Thread, dispatcher);
}
