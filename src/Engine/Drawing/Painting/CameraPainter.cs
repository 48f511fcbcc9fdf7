using System;
using System.Numerics;

namespace Engine;

/// <summary>Collects what one camera sees and sorts it: by order, then the far before the near, then by place in the tree.</summary>
sealed class CameraPainter(DrawList list)
{
    // Distance in the upper half, place in the sorted list in the lower one.
    ulong[] seen = new ulong[64];
    int count;

    public void Draw(Camera camera)
    {
        var all = Renderables.All;
        if (seen.Length < all.Length) seen = new ulong[all.Length * 2];
        var (origin, forward) = (list.View.Origin, list.View.Forward);
        var layered = camera.Layers != null;
        count = 0;
        var (runStart, runOrder, sorted, before) = (0, -1, true, 0UL);
        for (var i = 0; i < all.Length; i++)
        {
            ref readonly var entry = ref all[i];
            if (entry.ChoosesView && (entry.Item.IsOverlay || entry.Item.OnlyCamera is { } only && only != camera)) continue;
            if (layered && !camera.Shows(entry.Item.Object.Layer)) continue;
            var distance = Vector3.Dot(entry.Place.Position - origin, forward);
            var order = Renderables.OrderAt(i);
            if (order != runOrder)
            {
                if (!sorted) seen.AsSpan(runStart, count - runStart).Sort();
                (runStart, runOrder, sorted, before) = (count, order, true, 0);
            }
            var key = FarFirst(distance) << 32 | (uint)i;
            sorted &= key >= before;
            seen[count++] = before = key;
        }
        if (!sorted) seen.AsSpan(runStart, count - runStart).Sort();
        var first = count - 1;
        while (first > 0 && !all[(int)(uint)seen[first]].Item.Covers(list.View)) first--;
        for (var i = Math.Max(first, 0); i < count; i++) DrawOne(all[(int)(uint)seen[i]].Item);
    }

    /// <summary>Whether a canvas of this camera hides all that those before it draw.</summary>
    public bool HidesOthers(Camera camera)
    {
        foreach (ref readonly var entry in Renderables.All)
        {
            if (!entry.ChoosesView || entry.Item.IsOverlay || entry.Item.OnlyCamera is { } only && only != camera) continue;
            if (camera.Shows(entry.Item.Object.Layer) && entry.Item.Covers(list.View)) return true;
        }
        return false;
    }

    public void DrawOverlays()
    {
        foreach (ref readonly var entry in Renderables.All)
            if (entry.ChoosesView && entry.Item.IsOverlay) DrawOne(entry.Item);
    }

    void DrawOne(Renderable item)
    {
        try
        {
            item.Draw(list);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Grows as the distance shrinks. Rounded: what stands in one plane stays together.</summary>
    static ulong FarFirst(float distance)
    {
        var bits = BitConverter.SingleToInt32Bits(-MathF.Round(distance * 4096) + 0f);
        return (uint)(bits < 0 ? ~bits : bits | int.MinValue);
    }
}
