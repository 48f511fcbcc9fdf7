/*
 * Lines up the active children that have an enabled SpriteRenderer, in child order, and then
 * shifts the whole line to its alignment. The first pass chains each sprite to the right edge of
 * the one before; the second moves them all by the same amount.
 */
using Engine;

namespace Halvo;

/// <summary>Puts the visible sprites among its children side by side.</summary>
public sealed class SpriteRendererHorizontalLayout : SelfRunning
{
    [Layout] Alignment aligment = Alignment.Center;

    /// <summary>Between the edges of neighbours, in units of the world.</summary>
    [Layout] float space = 0;

    public enum Alignment
    {
        Left = 4,
        Center = 5,
        Right = 6,
    }

    public void Layout()
    {
        SpriteRenderer? first = null, last = null;
        foreach (var child in Object.Children)
        {
            if (!child.Active || child.Get<SpriteRenderer>() is not { Enabled: true } renderer) continue;
            // Starting again from local 0 undoes the shift of an earlier run, so repeated calls
            // don't drift.
            if (last == null) renderer.Placement.LocalPosition = renderer.Placement.LocalPosition with { X = 0 };
            else MoveTo(renderer, RightOf(last) + space + WidthOf(renderer) / 2);
            first ??= renderer;
            last = renderer;
        }
        if (first == null) return;
        // Measured between the centres of the outer sprites, not their edges. Two sprites of width
        // 2 with space 1 start at 0 and 3; Center moves them to -1.5 and 1.5, Right to -3 and 0.
        var shift = (last!.Placement.Position.X - first.Placement.Position.X) * aligment switch
        {
            Alignment.Left => 0,
            Alignment.Center => 0.5f,
            _ => 1,
        };
        if (shift == 0) return;
        foreach (var child in Object.Children)
            if (child.Active && child.Get<SpriteRenderer>() is { Enabled: true } renderer) MoveTo(renderer, renderer.Placement.Position.X - shift);
    }

    protected override void Run() => Layout();

    static void MoveTo(SpriteRenderer renderer, float x) => renderer.Placement.Position = renderer.Placement.Position with { X = x };

    static float WidthOf(SpriteRenderer renderer) => (renderer.Sprite?.Area.Width ?? 0) * renderer.Placement.WorldScale.X;

    static float RightOf(SpriteRenderer renderer) => renderer.Placement.Position.X + WidthOf(renderer) / 2;
}
