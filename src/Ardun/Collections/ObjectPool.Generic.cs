/*
 * Reuses objects through an array of slots that Obtain empties and Return refills. The first use
 * without a prior Initialize makes InitializedPool run the activator registered for the type,
 * which is expected to call Initialize. Slots change hands through volatile and interlocked
 * access, while Lock guards only setting up, draining and shutting down.
 */
using System;
using System.Threading;

namespace Ardun.Collections;

/// <summary>A fixed number of slots with reusable objects of one type; taking and returning needs no lock.</summary>
public static class ObjectPool<TReusable> where TReusable : class, IReusable
{
    static readonly object Lock = new();
    static TReusable?[]? slots;
    static Func<TReusable>? create;

    /// <summary>
    /// Runs once for each pooled type, which is how ShutdownAll comes to know that pool.
    /// </summary>
    static ObjectPool() => ObjectPool.RegisterShutdown(Shutdown);

    public static void Initialize(Func<TReusable> factory) => Initialize(factory, Environment.ProcessorCount * 2);

    public static void Initialize(Func<TReusable> factory, int size)
    {
        lock (Lock)
        {
            if (slots != null) throw new InvalidOperationException($"{typeof(TReusable).Name} has already been initialized.");
            ArgumentNullException.ThrowIfNull(factory);
            ArgumentOutOfRangeException.ThrowIfLessThan(size, 1);
            create = factory;
            // Published after the factory is stored, so a thread that sees the slots without
            // taking the lock finds the factory too.
            Volatile.Write(ref slots, new TReusable?[size]);
        }
    }

    public static TReusable Obtain()
    {
        var pool = InitializedPool();
        TReusable? result = null;
        for (var i = 0; i < pool.Length && result == null; i++)
        {
            var item = Volatile.Read(ref pool[i]);
            // The exchange succeeds only if the item is still there; when another thread took it
            // first, the search goes on with the next slot.
            if (item != null && Interlocked.CompareExchange(ref pool[i], null, item) == item) result = item;
        }
        result ??= CreateInstance();
        result.Reset();
        return result;
    }

    public static void Return(TReusable item)
    {
        var pool = InitializedPool();
        // Must come before the item is put in a slot, because another thread may take it from
        // there at once. With every slot full the item is simply dropped.
        item.Cleanup();
        for (var i = 0; i < pool.Length; i++)
        {
            if (Volatile.Read(ref pool[i]) != null) continue;
            Volatile.Write(ref pool[i], item);
            return;
        }
    }

    /// <summary>
    /// Keeps the slots and the factory, so the pool works on; Shutdown forgets both, which allows a
    /// new Initialize.
    /// </summary>
    public static void Drain()
    {
        lock (Lock)
        {
            if (slots != null) Array.Clear(slots);
        }
    }

    public static void Shutdown()
    {
        lock (Lock)
        {
            slots = null;
            create = null;
        }
    }

    public static TReusable CreateInstance() => (create ?? throw NotInitialized())();

    static TReusable?[] InitializedPool()
    {
        var pool = Volatile.Read(ref slots);
        if (pool != null) return pool;
        lock (Lock)
        {
            // Checked again since another thread may have been quicker. The activator's Initialize
            // takes the same lock, which works because a thread may re-enter a lock it holds.
            if (slots == null) ObjectPool.InitializePool<TReusable>();
            return slots ?? throw NotInitialized();
        }
    }

    static InvalidOperationException NotInitialized() => new(
        $"{typeof(TReusable).Name} has not been initialized. Try call ObjectPool<T>.Initialize or add a initialize method with PoolInitialize attribute");
}
