using System.Collections.Generic;

namespace Engine;

public partial class Canvas
{
    static int structure;

    readonly List<CanvasEntry> entries = [];
    readonly List<IMaskSource> masks = [];
    int collectedStructure = -1;
    int collectedOrder = -1;

    /// <summary>What this canvas draws, the lowest first. Current after the layout phase.</summary>
    internal IReadOnlyList<CanvasEntry> Entries
    {
        get
        {
            Collect();
            return entries;
        }
    }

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

    /// <summary>Graphics, groups, masks or canvases came or went.</summary>
    internal static void MarkStructure() => structure++;

    internal static void Reset()
    {
        all.Clear();
        structure = 0;
    }

    /// <summary>Rebuilds what has changed. Unchanged graphics cost a few comparisons.</summary>
    internal void Prepare()
    {
        if (!DrawsItself) return;
        Collect();
        ReadView();
        foreach (var mask in masks) mask.UpdateMask();
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            entry.Graphic.Prepare(this, entry.Group?.TotalAlpha ?? 1, entry.Mask);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (!DrawsItself) return;
        for (var i = 0; i < entries.Count; i++) entries[i].Graphic.AddTo(list);
    }

    void Collect()
    {
        if (collectedStructure == structure && collectedOrder == SceneObject.OrderVersion) return;
        (collectedStructure, collectedOrder) = (structure, SceneObject.OrderVersion);
        entries.Clear();
        masks.Clear();
        if (Object.ActiveInHierarchy) Collect(Object, GroupAbove(Object.Parent), MaskAbove(Object.Parent));
    }

    void Collect(SceneObject place, CanvasGroup? group, DrawMask? mask)
    {
        Graphic? graphic = null;
        IMaskSource? ownMask = null;
        for (var i = 0; i < place.Components.Count; i++)
        {
            switch (place.Components[i])
            {
                case Canvas canvas when canvas != this:
                    if (!canvas.Enabled || canvas.HasOwnOrder) return;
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
        if (graphic != null) entries.Add(new CanvasEntry(graphic, group, mask));
        if (ownMask != null)
        {
            masks.Add(ownMask);
            ownMask.Mask.Parent = mask;
            mask = ownMask.Mask;
        }
        foreach (var child in place.Children)
            if (child.Active) Collect(child, group, mask);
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
