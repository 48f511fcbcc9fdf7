using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Where a part of a control is seen.</summary>
public static class BattleScreenPoint
{
    /// <param name="x">From the left edge to the right one, 0 to 1.</param>
    /// <param name="y">From below.</param>
    public static Vector2 Of(UiRect rect, float x, float y) => Of(MathUtil.GetWorldPositionInRect(rect, x, y));

    public static Vector2 Of(Vector3 worldPosition)
    {
        var point = BaseScene.instance!.camera2d.WorldToScreen(worldPosition);
        return new Vector2(point.X, point.Y);
    }
}
