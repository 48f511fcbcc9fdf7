using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// A timeline of tweens, other sequences, waits and callbacks. Items are appended behind everything so far, or joined
/// to the start of the item placed last; a callback or a wait counts as such an item.
/// </summary>
public sealed partial class Sequence : Tween
{
    readonly List<SequenceItem> items = [];
    double end;
    double mark;
    bool isPlanned;

    /// <summary>The latest end of anything placed: where <see cref="Append"/> goes on.</summary>
    public double End
    {
        get
        {
            Plan();
            return end;
        }
    }

    /// <summary>The start of the item placed last: where <see cref="Join"/> goes on.</summary>
    public double Mark
    {
        get
        {
            Plan();
            return mark;
        }
    }

    protected override double PassLength => End;

    /// <summary>An endless one has nothing more to move: it would hold what has gone for ever.</summary>
    protected internal override bool IsLost
    {
        get
        {
            if (Loops != Endless) return false;
            var moves = false;
            foreach (var item in items)
            {
                if (item.Action != null || item.Tween is { IsLost: false }) return false;
                moves |= item.Tween != null;
            }
            return moves;
        }
    }

    /// <summary>Behind everything placed so far.</summary>
    public Sequence Append(Tween tween) => Place(SequencePlace.End, tween);

    /// <summary>Beside the item placed last, from its start on; the own delay counts from there.</summary>
    public Sequence Join(Tween tween) => Place(SequencePlace.Mark, tween);

    /// <summary>At a time of its own.</summary>
    public Sequence Insert(double time, Tween tween) => Place(SequencePlace.Time, tween, time);

    public Sequence Insert(double time, Action action) => Place(new SequenceItem(SequencePlace.Time) { Time = time, Action = action });

    public Sequence Wait(double seconds) => Place(new SequenceItem(SequencePlace.End) { Length = Math.Max(0, seconds) });

    /// <summary>Calls when everything placed so far has ended.</summary>
    public Sequence Call(Action action) => Place(new SequenceItem(SequencePlace.End) { Action = action });

    internal IReadOnlyList<SequenceItem> Items => items;

    internal void MarkChanged()
    {
        if (HasBegun) return;
        isPlanned = false;
        Parent?.MarkChanged();
    }

    Sequence Place(SequencePlace place, Tween tween, double time = 0)
    {
        if (HasBegun || IsOver) return Refuse();
        var taken = tween.PlaceIn(this);
        if (!taken) Log.Error("A tween that has begun or belongs to another sequence cannot be placed in a sequence.");
        return Place(new SequenceItem(place) { Time = time, Tween = taken ? tween : null });
    }

    Sequence Place(SequenceItem item)
    {
        if (HasBegun || IsOver) return Refuse();
        item.Index = items.Count;
        items.Add(item);
        MarkChanged();
        return this;
    }

    Sequence Refuse()
    {
        Log.Error("A sequence that has begun cannot be extended.");
        return this;
    }

    void Plan()
    {
        if (isPlanned) return;
        isPlanned = true;
        end = mark = 0;
        foreach (var item in items)
        {
            item.Start = item.Place switch
            {
                SequencePlace.End => end,
                SequencePlace.Mark => mark,
                _ => Math.Max(0, item.Time),
            };
            if (item.Tween is { } tween)
            {
                item.Start += tween.Delay;
                item.Length = tween.Span;
                item.Speed = tween.Speed;
            }
            end = Math.Max(end, item.End);
            if (item.Place != SequencePlace.Time) mark = item.Start;
        }
        order = [.. items];
        Array.Sort(order, static (a, b) => a.Start != b.Start ? a.Start.CompareTo(b.Start) : a.Index.CompareTo(b.Index));
    }
}
