using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Places the active children of its rectangle. Switched off, it leaves them where they are.</summary>
public abstract class LayoutGroup : Component, IUiComponent, ILayoutSize
{
    Padding padding;
    Align align = Align.TopLeft;
    int seen;
    int seenVersions;

    [Layout]
    public Padding Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    /// <summary>Where children stand when there is room left.</summary>
    [Layout]
    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    public virtual float MinWidth => -1;

    public virtual float MinHeight => -1;

    public abstract float PreferredWidth { get; }

    public abstract float PreferredHeight { get; }

    internal static List<LayoutGroup> Placing { get; } = [];

    protected override void OnEnable()
    {
        Placing.Add(this);
        Layout.Mark(Rect);
    }

    protected override void OnDisable()
    {
        Placing.Remove(this);
        Layout.Mark(Rect);
    }

    /// <summary>Sets sizes and places of the children along one axis. Widths come first.</summary>
    protected internal abstract void Arrange(bool vertical);

    /// <summary>Notices children that came, went, moved in order or changed their size by other hands.</summary>
    internal bool HasChanged()
    {
        var versions = HashCode.Combine(SceneObject.OrderVersion, Rect.WorldVersion);
        foreach (var child in Object.Children) versions = versions * 31 + child.Placement.WorldVersion;
        if (versions == seenVersions) return false;
        seenVersions = versions;
        var now = Signature();
        if (now == seen) return false;
        seen = now;
        return true;
    }

    internal void Remember() => seen = Signature();

    int Signature()
    {
        var hash = new HashCode();
        hash.Add(Rect.Size);
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            hash.Add(child.InstanceId);
            hash.Add(child.Rect.Size);
        }
        return hash.ToHashCode();
    }

    protected static bool Counts(SceneObject child) =>
        child is { Active: true, HasRect: true } && child.Get<LayoutElement>() is not { Ignore: true, Enabled: true };

    /// <summary>Places a child along one axis, <paramref name="start"/> from the left or the top edge; its scale does not count.</summary>
    protected static void Put(SceneObject child, bool vertical, float start, float size, bool resize)
    {
        var rect = child.Rect;
        if (vertical)
        {
            rect.AnchorMin = rect.AnchorMin with { Y = 1 };
            rect.AnchorMax = rect.AnchorMax with { Y = 1 };
            if (resize) rect.SizeDelta = rect.SizeDelta with { Y = size };
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -start - rect.SizeDelta.Y * (1 - rect.Pivot.Y) };
        }
        else
        {
            rect.AnchorMin = rect.AnchorMin with { X = 0 };
            rect.AnchorMax = rect.AnchorMax with { X = 0 };
            if (resize) rect.SizeDelta = rect.SizeDelta with { X = size };
            rect.AnchoredPosition = rect.AnchoredPosition with { X = start + rect.SizeDelta.X * rect.Pivot.X };
        }
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Object != null) Layout.Mark(Rect);
    }
}
