/*
 * A poolable dictionary with text keys; the assembly attribute lets the pool's first use construct
 * PoolActivator, which prepares 32 slots.
 */
using System.Collections.Generic;
using Ardun.Collections;

[assembly: PoolActivator(typeof(ReusableDictionary.PoolActivator), typeof(ReusableDictionary))]

namespace Ardun.Collections;

public sealed class ReusableDictionary : Dictionary<string, object?>, IReusable
{
    public static ReusableDictionary Create() => [];

    /// <summary>
    /// Clearing at the return keeps a pooled dictionary from holding old values alive.
    /// </summary>
    public void Cleanup() => Clear();

    public void Reset() { }

    internal sealed class PoolActivator
    {
        public PoolActivator() => ObjectPool<ReusableDictionary>.Initialize(Create, 32);
    }
}
