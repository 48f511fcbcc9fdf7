using System;
using System.Numerics;

namespace Halvo;

public sealed partial class BattleMoveButton
{
    const float LeastFocus = 150;

    public bool isFocusable => _state == State.Go;

    public float GetFocusDiameter() => Math.Max(LeastFocus, Rect.SizeDelta.X);

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 1, 1);

    public void OnHighlight()
    {
        if (_legacyMode) SetUiLocked(false);
    }

    public void OnUnhighlight()
    {
        if (_legacyMode) SetUiLocked(true);
    }
}
