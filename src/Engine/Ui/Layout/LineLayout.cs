/*
 * Lines children up along one axis, vertical if column is true, and aligns each on its own across
 * the other. Layout calls Arrange once per axis, widths first, and the axis decides between
 * ArrangeAlong and ArrangeAcross. Both take child sizes from SizeOf, as does Total, which also
 * gives the group's own minimum and preferred sizes, so nested groups add up from the inside out.
 */
using System;

namespace Engine;

/// <summary>Children one after another, in their order.</summary>
public abstract class LineLayout(bool column) : LayoutGroup
{
    float spacing;
    bool controlWidth;
    bool controlHeight;
    bool expandWidth;
    bool expandHeight;

    [Layout]
    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Children get the width they prefer, or less when there is not enough room.</summary>
    [Layout]
    public bool ControlWidth
    {
        get => controlWidth;
        set => Set(ref controlWidth, value);
    }

    [Layout]
    public bool ControlHeight
    {
        get => controlHeight;
        set => Set(ref controlHeight, value);
    }

    /// <summary>Room that is left is shared out among the children.</summary>
    [Layout]
    public bool ExpandWidth
    {
        get => expandWidth;
        set => Set(ref expandWidth, value);
    }

    [Layout]
    public bool ExpandHeight
    {
        get => expandHeight;
        set => Set(ref expandHeight, value);
    }

    public override float MinWidth => Total(false, true) + Padding.Across;

    public override float MinHeight => Total(true, true) + Padding.Down;

    public override float PreferredWidth => Total(false, false) + Padding.Across;

    public override float PreferredHeight => Total(true, false) + Padding.Down;

    /// <summary>
    /// Along the line sizes and gaps add up; across it the largest child decides. Padding is left
    /// to the callers.
    /// </summary>
    float Total(bool vertical, bool min)
    {
        var total = 0f;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            var size = SizeOf(child, vertical, min);
            total = vertical == column ? total + size : Math.Max(total, size);
            count++;
        }
        return vertical == column && count > 1 ? total + spacing * (count - 1) : total;
    }

    float SizeOf(SceneObject child, bool vertical, bool min)
    {
        if (vertical ? controlHeight : controlWidth) return min ? LayoutSizes.Min(child, vertical) : LayoutSizes.Preferred(child, vertical);
        // A child with a fitter is laid out after this group, so its rectangle may still have the
        // old size; its preferred size is what it will get.
        return SizeFitter.Fits(child, vertical) ? LayoutSizes.Preferred(child, vertical) : vertical ? child.Rect.Height : child.Rect.Width;
    }

    protected internal override void Arrange(bool vertical)
    {
        if (vertical == column) ArrangeAlong(vertical);
        else ArrangeAcross(vertical);
    }

    void ArrangeAlong(bool vertical)
    {
        var count = 0;
        foreach (var child in Object.Children)
            if (Counts(child)) count++;
        if (count == 0) return;
        var control = vertical ? controlHeight : controlWidth;
        var gaps = spacing * (count - 1);
        var room = (vertical ? Rect.Height - Padding.Down : Rect.Width - Padding.Across) - gaps;
        // Total includes the gaps, which room has already lost, so they come off here too.
        var wanted = Total(vertical, false) - gaps;
        // Without control the children cannot shrink: least equals wanted, part becomes 1, and
        // they may overflow.
        var least = control ? Total(vertical, true) - gaps : wanted;
        // How far children get from minimum to preferred. Preferring 100 and 200 with minimums 60
        // and 140, in a room of 250: (250 - 200) / (300 - 200) = 0.5, so they get 80 and 170.
        var part = room >= wanted || wanted <= least ? 1 : Math.Clamp((room - least) / (wanted - least), 0, 1);
        var share = (vertical ? expandHeight : expandWidth) ? Math.Max(0, room - wanted) / count : 0;
        var place = vertical ? 1 - Align.Up() : Align.Across();
        var pen = (float)(vertical ? Padding.Top : Padding.Left);
        // With a share the spare room is already spread over the children, so only without one
        // does the whole line move by Align.
        if (share == 0) pen += (room - (least + (wanted - least) * part)) * place;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            var size = SizeOf(child, vertical, false);
            if (control && part < 1) size = SizeOf(child, vertical, true) is var min ? min + (size - min) * part : size;
            if (control) Put(child, vertical, pen, size + share, true);
            else Put(child, vertical, pen + share * place, size, false);
            pen += size + share + spacing;
        }
    }

    void ArrangeAcross(bool vertical)
    {
        var control = vertical ? controlHeight : controlWidth;
        var expand = vertical ? expandHeight : expandWidth;
        var room = vertical ? Rect.Height - Padding.Down : Rect.Width - Padding.Across;
        var place = vertical ? 1 - Align.Up() : Align.Across();
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            var size = SizeOf(child, vertical, false);
            // Expanding takes exactly the room, whatever the minimum. Otherwise the minimum beats
            // the room: preferred 120, room 100 and minimum 110 give 110.
            if (control) size = expand ? room : Math.Max(Math.Min(size, room), SizeOf(child, vertical, true));
            Put(child, vertical, (vertical ? Padding.Top : Padding.Left) + (room - size) * place, size, control);
        }
    }
}
