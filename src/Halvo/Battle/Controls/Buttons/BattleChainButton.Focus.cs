using System;
using System.Numerics;

namespace Halvo;

public sealed partial class BattleChainButton
{
    const float LeastFocus = 150;

    GrayoutGroup? _grayout;

    public bool isFocusable => raycastTarget is { Enabled: true };

    public Vector3 GetFocusCenter() => Placement.Position;

    public float GetFocusDiameter() => Math.Max(LeastFocus, Rect.Width);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 1, 1);

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    void SetGrayout(bool enabled) => (_grayout ??= new GrayoutGroup(Object)).Set(enabled);
}
