/*
 * A poolable list whose 32 slots are set up by PoolActivator at the pool's first use.
 */
using System.Collections.Generic;
using Ardun.Collections;

[assembly: PoolActivator(typeof(ReusableList.PoolActivator), typeof(ReusableList))]

namespace Ardun.Collections;

public sealed class ReusableList : List<object>, IReusable
{
    const int LargestKept = 1024;

    public static ReusableList Create() => [];

    public void Cleanup()
    {
        Clear();
        // Clear keeps the array, so a capacity of 2048 is cut to 4 here, while 1024 stays.
        if (Capacity > LargestKept) Capacity = 4;
    }

    public void Reset() { }

    internal sealed class PoolActivator
    {
        public PoolActivator() => ObjectPool<ReusableList>.Initialize(Create, 32);
    }
}
