/*
 * Computes one uniform scale from the parent's size and the logical size, then writes anchors,
 * size, pivot, scale and position so that the block sits against the chosen edges. OnStart runs
 * Apply once. Apply sets absolute values and adds nothing up, so it can be called again after the
 * parent's size has changed.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Fits a block that was drawn for a fixed size into its parent by scaling the whole, once at its start.</summary>
public sealed class RectTransformScaler : Component, IUiComponent
{
    [Layout] ScaleMode scaleMode = ScaleMode.Horizontal;
    [Layout] HorizontalAnchor horizontalAnchor = HorizontalAnchor.Center;
    [Layout] VerticalAnchor verticalAnchor = VerticalAnchor.Center;
    [Layout] float logicalWidth = Const.referenceScreenWidth;
    [Layout] float logicalHeight = Const.referenceScreenHeight;

    /// <summary>Keeps to the part of the screen that nothing of the device covers.</summary>
    [Layout] bool useSafeArea = false;

    public enum ScaleMode
    {
        Horizontal = 0,
        Vertical = 1,
        ToMin = 2,
        ToMax = 3,
    }

    public enum HorizontalAnchor
    {
        Center = 0,
        Left = 1,
        Right = 2,
    }

    public enum VerticalAnchor
    {
        Center = 0,
        Top = 1,
        Bottom = 2,
    }

    /// <summary>
    /// Both logical lengths are divisors and must not be zero. A parent of 1600x800 and a logical
    /// size of 800x600 give the ratios 2 and 1.33: ToMin takes 1.33 and the whole block fits, ToMax
    /// takes 2 and it overflows in height.
    /// </summary>
    public static float CalcScale(ScaleMode mode, float parentWidth, float parentHeight, float logicalWidth, float logicalHeight)
    {
        var (x, y) = (parentWidth / logicalWidth, parentHeight / logicalHeight);
        return mode switch
        {
            ScaleMode.Horizontal => x,
            ScaleMode.Vertical => y,
            ScaleMode.ToMin => MathF.Min(x, y),
            ScaleMode.ToMax => MathF.Max(x, y),
            _ => 1,
        };
    }

    public void Apply()
    {
        if (Object.Parent is not { HasRect: true } parent) return;
        // Margins: left, right, and above and below as they are measured from the top.
        var safe = useSafeArea ? ScreenManager.safeArea : new Area(0, 0, 1, 1);
        var (left, right, top, bottom) = (safe.X, 1 - safe.Right, safe.Y, 1 - safe.Top);
        var logical = new Vector2(logicalWidth, logicalHeight);
        var available = new Vector2(1 - left - right, 1 - top - bottom) * parent.Rect.Size;
        var scale = CalcScale(scaleMode, available.X, available.Y, logicalWidth, logicalHeight);
        // Half of what the scaled block leaves free, negative where it overflows. With 800
        // available and 1200 needed it is -200, and Top then moves the block down by 200, which
        // brings its top edge flush.
        var rest = (available - scale * logical) / 2;
        Rect.AnchorMin = Rect.AnchorMax = new Vector2(0.5f);
        Rect.SizeDelta = logical;
        // Without margins this is the middle, 0.5. A left margin of 0.1 alone gives 0.45, which
        // shifts the block right, away from the covered side; y is turned round because the
        // margins count from the top.
        Rect.Pivot = new Vector2(1 - (left + 1 - right) / 2, 1 - (bottom + 1 - top) / 2);
        Rect.LocalScale = new Vector3(scale, scale, 1);
        Rect.AnchoredPosition = new Vector2(
            horizontalAnchor switch { HorizontalAnchor.Right => rest.X, HorizontalAnchor.Left => -rest.X, _ => 0 },
            verticalAnchor switch { VerticalAnchor.Top => rest.Y, VerticalAnchor.Bottom => -rest.Y, _ => 0 });
    }

    protected override void OnStart() => Apply();
}
