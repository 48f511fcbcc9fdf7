/*
 * Keeps the enabled renderables in an array that Sort brings into order. Add, Remove, Mark and
 * Reset set a flag, and the next Sort then rebuilds the keys and moves entries only if these are
 * out of order. Each item holds its own index in ListPlace, so Remove needs no search. OrderAt is
 * reliable only after Sort.
 */
using System;

namespace Engine;

/// <summary>Everything enabled that cameras may draw, sorted by order and by place in the tree.</summary>
static class Renderables
{
    static Entry[] all = new Entry[64];
    static ulong[] keys = new ulong[64];
    static int numberedVersion;
    static bool marked;

    public readonly record struct Entry(Renderable Item, Placement Place, bool ChoosesView);

    public static int Count { get; private set; }

    public static ReadOnlySpan<Entry> All => all.AsSpan(0, Count);

    public static int OrderAt(int index) => (int)(keys[index] >> 32);

    public static void Add(Renderable item)
    {
        if (Count == all.Length)
        {
            Array.Resize(ref all, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        item.ListPlace = Count;
        all[Count++] = new Entry(item, item.Placement, item.ChoosesView);
        marked = true;
    }

    public static void Remove(Renderable item)
    {
        var place = item.ListPlace;
        // A ListPlace that is -1 after an earlier removal fails here, so removing an item twice
        // does nothing.
        if (place < 0 || place >= Count || all[place].Item != item) return;
        // The last entry fills the gap, which breaks the order until the next Sort.
        all[place] = all[--Count];
        all[place].Item.ListPlace = place;
        all[Count] = default;
        item.ListPlace = -1;
        marked = true;
    }

    /// <summary>An order has changed.</summary>
    public static void Mark() => marked = true;

    public static void Reset()
    {
        Array.Clear(all);
        Count = 0;
        marked = true;
    }

    /// <summary>Brings the list into order; cheap when nothing has changed.</summary>
    public static void Sort()
    {
        if (numberedVersion != SceneObject.OrderVersion) NumberTree();
        if (!marked) marked = OrdersOfCanvasesChanged();
        if (!marked) return;
        marked = false;
        var sorted = true;
        var before = 0UL;
        for (var i = 0; i < Count; i++)
        {
            var item = all[i].Item;
            // The order fills the upper 32 bits and the tree number the lower ones, so the tree
            // decides only between equal orders.
            var key = keys[i] = Order(item) << 32 | (uint)item.Object.TreeNumber;
            sorted &= key >= before;
            before = key;
            all[i] = all[i] with { Place = item.DrawnPlace = item.Placement };
        }
        if (sorted) return;
        keys.AsSpan(0, Count).Sort(all.AsSpan(0, Count));
        for (var i = 0; i < Count; i++) all[i].Item.ListPlace = i;
    }

    /// <summary>
    /// Shifted so that negative orders come first as unsigned numbers: -1 gives 32767, 0 gives
    /// 32768.
    /// </summary>
    static ulong Order(Renderable item) => (uint)(item.Order - short.MinValue);

    /// <summary>They follow the canvas above them and tell nobody.</summary>
    static bool OrdersOfCanvasesChanged()
    {
        for (var i = 0; i < Count; i++)
            if (all[i].ChoosesView && keys[i] >> 32 != Order(all[i].Item)) return true;
        return false;
    }

    static void NumberTree()
    {
        numberedVersion = SceneObject.OrderVersion;
        marked = true;
        var number = 0;
        for (var i = 0; i < World.Roots.Count; i++) Number(World.Roots[i], ref number);
    }

    static void Number(SceneObject place, ref int number)
    {
        // A parent is numbered before its children, and these before its next sibling.
        place.TreeNumber = ++number;
        foreach (var child in place.Children) Number(child, ref number);
    }
}
