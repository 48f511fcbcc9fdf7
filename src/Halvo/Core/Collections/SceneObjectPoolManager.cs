using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>Keeps a screen's short-lived items of one kind for reuse. The items themselves belong to the screen.</summary>
public sealed class SceneObjectPoolManager<T> where T : class, ISceneObjectPoolItem
{
    readonly List<T> waiting = [];
    readonly List<T> inUse = [];
    Func<T>? onInstantiate;

    public SceneObjectPoolManager(Func<T> onInstantiate)
    {
        Check(onInstantiate != null, "onInstantiate == null を検出しました");
        this.onInstantiate = onInstantiate;
    }

    public IReadOnlyList<T> poolingItems => waiting;

    public IReadOnlyList<T> usingItems => inUse;

    /// <summary>The item that has waited longest, or a new one.</summary>
    public T Obtain()
    {
        CheckOpen(nameof(Obtain));
        var item = waiting.Count > 0 ? waiting[0] : onInstantiate!();
        if (waiting.Count > 0) waiting.RemoveAt(0);
        inUse.Add(item);
        item.OnWillObtain();
        return item;
    }

    public void Return(T item)
    {
        CheckOpen(nameof(Return));
        Check(!waiting.Contains(item), "すでに返却済みのアイテムを検出しました");
        Check(inUse.Contains(item), "使用中ではないアイテムの返却を検出しました");
        item.OnWillReturn();
        inUse.Remove(item);
        waiting.Add(item);
    }

    public void Return(IEnumerable<T> items)
    {
        foreach (var item in items.ToArray()) Return(item);
    }

    public void ReturnAll()
    {
        CheckOpen(nameof(ReturnAll));
        while (inUse.Count > 0) Return(inUse[0]);
    }

    /// <summary>The last call: any use after it is an error.</summary>
    public void Shutdown()
    {
        CheckOpen(nameof(Shutdown));
        ReturnAll();
        waiting.Clear();
        onInstantiate = null;
    }

    void CheckOpen(string operation)
    {
        if (onInstantiate == null) Check(false, $"Shutdown後に{operation}が呼ばれました");
    }

    static void Check(bool condition, string message)
    {
        if (!condition) throw new InvalidOperationException("【SceneObjectPoolManager】" + message);
    }
}
