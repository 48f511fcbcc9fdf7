/*
 * Keeps released objects on a stack and hands them out again, creating one only when the stack is
 * empty.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Xml;

/// <summary>Objects to be used again, the last one given back first.</summary>
public sealed class ObjectCache<T>(Action<T>? onGet = null, Action<T>? onRelease = null) where T : class, new()
{
    readonly Stack<T> stack = [];

    public T Get()
    {
        var element = stack.TryPop(out var known) ? known : new T();
        onGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        // Compares with the last returned object only, so callers must give each object back just
        // once.
        if (stack.TryPeek(out var last) && last == element)
        {
            Engine.Log.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        // Runs before the object is stored, so what lies in the stack has already been reset.
        onRelease?.Invoke(element);
        stack.Push(element);
    }
}
