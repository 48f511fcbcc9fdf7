/*
 * Keeps a list of tappable parts of a text and the rectangles they cover. Each mesh build drops
 * the old parts, lets the derived class register them anew through the abstract RegisterClickable,
 * and measures them from the fresh vertices. A click is turned into a local position and compared
 * with those rectangles. The rectangle lists come from a pool shared by all instances.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo.Xml;

/// <summary>A text whose parts can be tapped, also where they run over several lines.</summary>
public abstract class AttributeTextBase : Text, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Of the rectangle that each unit of the text has, tags and blanks included.</summary>
    const int CornersOfUnit = 4;

    /// <summary>
    /// Lists are emptied on release, so one taken from the pool starts without rectangles of its
    /// former part.
    /// </summary>
    static readonly ObjectCache<List<Area>> rectsPool = new(onRelease: static rects => rects.Clear());

    readonly List<ClickableEntry> entries = [];

    public void OnPointerDown(Pointer pointer)
    {
    }

    public void OnPointerUp(Pointer pointer)
    {
    }

    public void OnPointerClick(Pointer pointer)
    {
        // No callback runs when the screen position cannot be turned into a local one.
        if (!Rect.ScreenToLocal(pointer.Position, Canvas?.EventCamera, out var place)) return;
        // Works on a copy, because a callback may change entries, and changing a list during its
        // foreach throws. Parts that overlap are all called, but each at most once a click.
        foreach (var entry in entries.ToArray())
            if (entry.Rects.Exists(rect => rect.Contains(place))) entry.OnClick(entry.Attribute);
    }

    /// <summary>Forgets all parts.</summary>
    public virtual void RemoveClickable()
    {
        // The lists go back to a shared pool, where another text may take them, so the entries
        // must be dropped right after.
        foreach (var entry in entries) rectsPool.Release(entry.Rects);
        entries.Clear();
    }

    /// <summary>Calls <see cref="RegisterClickable(Attribute, Action{Attribute}?)"/> for each part, whenever the letters have been placed anew.</summary>
    protected abstract void RegisterClickable();

    /// <summary>
    /// A part registered outside a mesh build has no rectangles and is dropped by the next build,
    /// so derived classes register from the abstract overload.
    /// </summary>
    protected void RegisterClickable(Attribute attribute, Action<Attribute>? onClick)
    {
        // Parts without a callback or beyond the text are skipped silently: start 2 with length 3
        // needs a text of at least 5 characters.
        if (onClick != null && attribute.startIndex >= 0 && attribute.startIndex + attribute.length <= Value.Length)
            entries.Add(new ClickableEntry(attribute, onClick, rectsPool.Get()));
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        // The base class comes first, since measuring needs the vertices it writes.
        base.BuildMesh(mesh);
        foreach (var entry in entries) rectsPool.Release(entry.Rects);
        entries.Clear();
        RegisterClickable();
        foreach (var entry in entries) Measure(entry, mesh.Vertices);
    }

    /// <summary>One rectangle for each line that the part touches.</summary>
    static void Measure(ClickableEntry entry, ReadOnlySpan<Vertex> corners)
    {
        var last = float.MaxValue;
        // Stops early when the mesh has fewer units than the text: unit 2 needs corners 8 to 11,
        // so at least 12 vertices.
        for (var i = entry.Attribute.startIndex; i < entry.Attribute.startIndex + entry.Attribute.length && (i + 1) * CornersOfUnit <= corners.Length; i++)
        {
            // Starts with reversed extremes, so that the first corner replaces both.
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (ref readonly var corner in corners.Slice(i * CornersOfUnit, CornersOfUnit))
            {
                var place = new Vector2(corner.Position.X, corner.Position.Y);
                (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
            }
            // A unit that starts left of the one before it is taken as the start of a new line:
            // with left edges 0, 10, 20, 0 the fourth unit opens a second rectangle.
            if (entry.Rects.Count == 0 || min.X < last) entry.Rects.Add(new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y));
            else
            {
                var line = entry.Rects[^1];
                (min, max) = (Vector2.Min(min, line.Min), Vector2.Max(max, line.Max));
                entry.Rects[^1] = new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
            }
            last = corners[i * CornersOfUnit].Position.X;
        }
    }

    readonly record struct ClickableEntry(Attribute Attribute, Action<Attribute> OnClick, List<Area> Rects);
}
