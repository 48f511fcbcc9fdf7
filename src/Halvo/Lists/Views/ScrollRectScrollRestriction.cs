/*
 * Writes the normalized position of a scroll view back into 0 to 1 whenever it reports a value
 * outside, on the axes that may scroll. It listens from Init until Format.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The content of the scroll view beside it is never pulled past its ends.</summary>
public sealed class ScrollRectScrollRestriction : BaseScript
{
    ScrollView scrollRect = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        scrollRect = Get<ScrollView>()!;
    }

    protected override void Init()
    {
        base.Init();
        scrollRect.OnValueChanged.Add(OnValueChanged);
    }

    protected override void Format()
    {
        scrollRect.OnValueChanged.Remove(OnValueChanged);
        base.Format();
    }

    void OnValueChanged(Vector2 position)
    {
        // 1.08 becomes 1. Values in range are not written, so a report caused by this write ends
        // here.
        if (scrollRect.Vertical && position.Y is (< 0 or > 1)) scrollRect.VerticalPosition = Math.Clamp(position.Y, 0, 1);
        if (scrollRect.Horizontal && position.X is (< 0 or > 1)) scrollRect.HorizontalPosition = Math.Clamp(position.X, 0, 1);
    }
}
