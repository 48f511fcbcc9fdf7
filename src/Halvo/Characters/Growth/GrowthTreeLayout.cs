using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Halvo;

/// <summary>
/// Lays the steps of a growth map on rings around the middle. A step stands straight outside the one before it, or beside it; each has a
/// place of its own.
/// </summary>
public sealed class GrowthTreeLayout
{
    public const float PathLength = 160;

    static readonly int[] slotCounts = [6, 12, 12, 24, 24, 24, 24, 48];

    readonly Dictionary<GrowthTreeNodeParam, Slot> places = [];
    readonly HashSet<Slot> taken = [];

    public GrowthTreeLayout(IReadOnlyList<GrowthTreeNodeParam> roots)
    {
        for (var i = 0; i < roots.Count; i++) Take(roots[i], i < CountOf(0) ? new Slot(0, i) : Free(new Slot(0, i % CountOf(0)), 1)[0]);
        var generation = roots.ToList();
        while (generation.Count > 0)
        {
            generation.Sort(CompareSteps);
            var next = new List<GrowthTreeNodeParam>();
            foreach (var step in generation)
            {
                var children = step.children.OrderByDescending(static child => child.children.Count).ThenByDescending(static child => child.childrenCount).ThenByDescending(static child => child.data.id).ToList();
                var free = Free(places[step], children.Count);
                for (var i = 0; i < children.Count; i++) Take(children[i], free[i]);
                next.AddRange(children);
            }
            generation = next;
        }
    }

    public IReadOnlyDictionary<GrowthTreeNodeParam, Slot> Places => places;

    static int CountOf(int ring) => slotCounts[Math.Min(ring, slotCounts.Length - 1)];

    /// <summary>The largest families choose first.</summary>
    int CompareSteps(GrowthTreeNodeParam a, GrowthTreeNodeParam b)
    {
        if (a.parent == null && b.parent == null) return b.data.id.CompareTo(a.data.id);
        if (a.childrenCount != b.childrenCount) return b.childrenCount.CompareTo(a.childrenCount);
        return a.children.Count == b.children.Count ? places[b].Index.CompareTo(places[a].Index) : b.children.Count.CompareTo(a.children.Count);
    }

    void Take(GrowthTreeNodeParam step, Slot slot)
    {
        places.Add(step, slot);
        taken.Add(slot);
    }

    /// <summary>Free places near a step: outside it, beside it, then ever further out.</summary>
    List<Slot> Free(Slot from, int need)
    {
        var found = new List<Slot>();
        Try(1, 0);
        Try(0, 1);
        Try(0, -1);
        for (var distance = 1; found.Count < need; distance++)
            for (var side = 1; side <= distance + 1; side++)
            {
                Try(distance, -side);
                Try(distance, side);
                Try(distance + 1, 0);
            }
        return found;

        void Try(int rings, int side)
        {
            var slot = Shift(from, rings, side);
            if (!taken.Contains(slot) && !found.Contains(slot)) found.Add(slot);
        }
    }

    static Slot Shift(Slot from, int rings, int side)
    {
        var (here, there) = (CountOf(from.Ring), CountOf(from.Ring + rings));
        var index = from.Index + side;
        if (here < there) index = index * there / here;
        return new Slot(from.Ring + rings, index < 0 ? there - 1 : index % there);
    }

    /// <param name="Ring">0 is the innermost one.</param>
    /// <param name="Index">Counted against the clock from the top.</param>
    public readonly record struct Slot(int Ring, int Index)
    {
        /// <summary>In degrees, against the clock from the top.</summary>
        public float Angle => 360f / CountOf(Ring) * Index;

        public Vector2 Position
        {
            get
            {
                var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
                return new Vector2(-sin, cos) * PathLength * (Ring + 1);
            }
        }
    }
}
