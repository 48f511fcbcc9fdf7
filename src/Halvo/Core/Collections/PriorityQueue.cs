using System;

namespace Halvo;

/// <summary>A heap of fixed size, the smallest value first. It never grows: what comes when it is full is dropped.</summary>
public sealed class PriorityQueue<T> where T : IComparable<T>
{
    readonly T[] heap;
    int count;

    public PriorityQueue(int capacity)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(capacity, 1);
        heap = new T[capacity];
    }

    public bool empty => count == 0;

    public bool full => count == heap.Length;

    public bool Enqueue(T item)
    {
        if (full) return false;
        var child = count++;
        heap[child] = item;
        for (var parent = (child - 1) / 2; child > 0 && heap[child].CompareTo(heap[parent]) < 0; parent = (child - 1) / 2)
        {
            (heap[child], heap[parent]) = (heap[parent], heap[child]);
            child = parent;
        }
        return true;
    }

    public T Peek() => empty ? throw new InvalidOperationException("empty.") : heap[0];

    public T Dequeue()
    {
        var smallest = Peek();
        heap[0] = heap[--count];
        for (int parent = 0, child = 1; child < count; child = 2 * parent + 1)
        {
            if (child + 1 < count && heap[child + 1].CompareTo(heap[child]) < 0) child++;
            if (heap[child].CompareTo(heap[parent]) >= 0) break;
            (heap[child], heap[parent]) = (heap[parent], heap[child]);
            parent = child;
        }
        return smallest;
    }

    public void Clear()
    {
        Array.Clear(heap);
        count = 0;
    }
}
