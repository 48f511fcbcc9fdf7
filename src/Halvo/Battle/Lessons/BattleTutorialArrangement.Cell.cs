using System.Numerics;
using Engine;

namespace Halvo;

public static partial class BattleTutorialArrangement
{
    /// <summary>A square of the board that a hand can point at.</summary>
    public sealed class Cell(int x, int y, Camera camera3d) : IFocusable
    {
        public int x { get; } = x;

        public int y { get; } = y;

        public bool isFocusable => true;

        public float GetFocusDiameter() => 100;

        public Vector3 GetFocusCenter() => BattleUtil.ToWorldPosition(x, y);

        public Vector2 GetScreenPoint()
        {
            var point = camera3d.WorldToScreen(GetFocusCenter());
            return new(point.X, point.Y);
        }

        public void OnHighlight() { }

        public void OnUnhighlight() { }
    }
}
