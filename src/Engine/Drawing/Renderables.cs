using System;

namespace Engine;

/// <summary>Everything enabled that cameras may draw, sorted by order and by place in the tree.</summary>
static class Renderables
{
    static Renderable[] all = new Renderable[64];
    static ulong[] keys = new ulong[64];
    static int numberedVersion = -1;

    public static int Count { get; private set; }

    public static ReadOnlySpan<Renderable> All => all.AsSpan(0, Count);

    public static int OrderAt(int index) => (int)(keys[index] >> 32);

    public static void Add(Renderable item)
    {
        if (Count == all.Length)
        {
            Array.Resize(ref all, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        item.ListPlace = Count;
        all[Count++] = item;
        numberedVersion = -1;
    }

    public static void Remove(Renderable item)
    {
        var place = item.ListPlace;
        if (place < 0 || place >= Count || all[place] != item) return;
        all[place] = all[--Count];
        all[place].ListPlace = place;
        all[Count] = null!;
        item.ListPlace = -1;
    }

    public static void Reset()
    {
        Array.Clear(all);
        Count = 0;
        numberedVersion = -1;
    }

    /// <summary>Brings the list into order; cheap when nothing has changed.</summary>
    public static void Sort()
    {
        if (numberedVersion != SceneObject.OrderVersion) NumberTree();
        var sorted = true;
        var before = 0UL;
        for (var i = 0; i < Count; i++)
        {
            var key = (ulong)(uint)(all[i].Order - short.MinValue) << 32 | (uint)all[i].Object.TreeNumber;
            keys[i] = key;
            sorted &= key >= before;
            before = key;
        }
        if (sorted) return;
        keys.AsSpan(0, Count).Sort(all.AsSpan(0, Count));
        for (var i = 0; i < Count; i++) all[i].ListPlace = i;
    }

    static void NumberTree()
    {
        numberedVersion = SceneObject.OrderVersion;
        var number = 0;
        for (var i = 0; i < World.Roots.Count; i++) Number(World.Roots[i], ref number);
    }

    static void Number(SceneObject place, ref int number)
    {
        place.TreeNumber = ++number;
        foreach (var child in place.Children) Number(child, ref number);
    }
}
