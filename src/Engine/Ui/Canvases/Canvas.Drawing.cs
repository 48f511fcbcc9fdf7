using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

public partial class Canvas
{
    readonly List<CanvasEntry> entries = [];
    readonly List<IMaskSource> masks = [];
    readonly List<CanvasBlock> blocks = [];
    bool collected;

    /// <summary>Draws its own list; others are part of the canvas above.</summary>
    internal bool DrawsItself => HasOwnOrder && IsActiveAndEnabled && IsShownAbove || Above == null;

    bool IsShownAbove
    {
        get
        {
            for (var above = Above; above != null; above = above.Above)
                if (!above.Enabled) return false;
            return true;
        }
    }

    /// <summary>Something here has come, gone or moved in order: the canvases above collect their graphics again.</summary>
    internal static void MarkStructure(SceneObject place)
    {
        for (var above = place; above != null; above = above.Parent)
            if (above.Get<Canvas>() is { } canvas) canvas.collected = false;
    }

    /// <summary>The same for what also rules canvases of their own order below, such as groups and masks.</summary>
    internal static void MarkAround(SceneObject place)
    {
        MarkStructure(place);
        MarkBelow(place);
    }

    static void MarkBelow(SceneObject place)
    {
        if (place.Get<Canvas>() is { } canvas) canvas.collected = false;
        foreach (var child in place.Children) MarkBelow(child);
    }

    internal static void Reset()
    {
        all.Clear();
        CanvasBlock.Reset();
    }

    /// <summary>Rebuilds what has changed. Unchanged graphics cost a few comparisons.</summary>
    internal void Prepare()
    {
        if (!DrawsItself) return;
        Collect();
        ReadView();
        foreach (var mask in masks) mask.UpdateMask();
        var next = 0;
        foreach (var block in blocks)
        {
            PrepareUntil(block.First, ref next);
            if (block.Hide(entries)) next = block.End;
            PrepareUntil(block.End, ref next);
            if (!block.IsHidden) block.Measure(entries);
        }
        PrepareUntil(entries.Count, ref next);
    }

    void PrepareUntil(int end, ref int next)
    {
        for (; next < end; next++)
        {
            var entry = entries[next];
            entry.Graphic.Prepare(this, entry.Group?.TotalTint ?? Color.White, entry.Mask);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (!DrawsItself) return;
        for (var i = Math.Max(FindCover(list.View), 0); i < entries.Count; i++) entries[i].Graphic.AddTo(list);
    }

    internal override bool Covers(View view) => DrawsItself && FindCover(view) >= 0;

    /// <summary>The topmost graphic that hides all others below it, or -1.</summary>
    int FindCover(View view)
    {
        var i = entries.Count - 1;
        while (i >= 0 && !entries[i].Graphic.Covers(view)) i--;
        return i;
    }

    /// <summary>The graphics on which a touch at a screen pixel falls, the topmost first. Asks every hit filter under the point.</summary>
    public void FindHits(Vector2 point, List<Graphic> into)
    {
        if (!DrawsItself) return;
        Collect();
        var viewer = EventCamera;
        for (var i = entries.Count - 1; i >= 0; i--)
            if (entries[i].IsHit(point, viewer)) into.Add(entries[i].Graphic);
    }

    void Collect()
    {
        if (collected) return;
        collected = true;
        entries.Clear();
        masks.Clear();
        DropBlocks();
        if (Object.ActiveInHierarchy) Collect(Object, this, GroupAbove(Object.Parent), MaskAbove(Object.Parent));
    }

    void Collect(SceneObject place, Canvas owner, CanvasGroup? group, DrawMask? mask, bool withinRow = false)
    {
        Graphic? graphic = null;
        IMaskSource? ownMask = null;
        for (var i = 0; i < place.Components.Count; i++)
        {
            switch (place.Components[i])
            {
                case Canvas canvas when canvas != this:
                    if (!canvas.Enabled || canvas.HasOwnOrder) return;
                    owner = canvas;
                    break;
                case CanvasGroup found:
                    found.Above = group;
                    group = found;
                    break;
                case Graphic { Enabled: true } found:
                    graphic = found;
                    break;
                case IMaskSource found and Component { Enabled: true }:
                    ownMask = found;
                    break;
            }
        }
        if (graphic != null) entries.Add(new CanvasEntry(graphic, owner, group, mask));
        if (ownMask != null)
        {
            masks.Add(ownMask);
            ownMask.Mask.Parent = mask;
            mask = ownMask.Mask;
        }
        // Rows within rows would help no further.
        var areRows = mask != null && !withinRow && place.Children.Count >= CanvasBlock.LeastSiblings;
        foreach (var child in place.Children)
        {
            if (!child.Active) continue;
            var first = entries.Count;
            Collect(child, owner, group, mask, withinRow || areRows);
            if (areRows && entries.Count > first && child.Placement is UiRect row) AddBlock(new CanvasBlock(row, mask!, first, entries.Count));
        }
    }

    void AddBlock(CanvasBlock block)
    {
        blocks.Add(block);
        block.Join();
    }

    void DropBlocks()
    {
        foreach (var block in blocks) block.Leave();
        blocks.Clear();
    }

    static CanvasGroup? GroupAbove(SceneObject? place)
    {
        var group = place?.GetAbove<CanvasGroup>();
        if (group != null) group.Above = GroupAbove(group.Object.Parent);
        return group;
    }

    static DrawMask? MaskAbove(SceneObject? place)
    {
        for (; place != null; place = place.Parent)
            if (place.Get<IMaskSource>() is { } found and Component { Enabled: true }) return found.Mask;
        return null;
    }
}
