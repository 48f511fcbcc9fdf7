/*
 * Positions, scales and turns the figure by writing to the placement of its own object. Facing is
 * held twice, in direction and in the sign of the X scale, and Face writes both together. A
 * negative X scale mirrors the figure, so code that sets the scale afresh has to face him again
 * afterwards, as SetOnUi does.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class HalvoAvatarController
{
    public enum Direction
    {
        Right = 0,
        Left = 1,
        Unknown = 2,
    }

    public Direction direction { get; set; }

    /// <summary>
    /// False for Unknown as well, so FlipDirection turns a figure that has not faced a side yet to
    /// the left.
    /// </summary>
    public bool isLeft => direction == Direction.Left;

    public void Setup()
    {
        direction = Direction.Unknown;
        PutOutsideScreen();
    }

    public void PutOutsideScreen() => Object.Placement.LocalPosition = new Vector3(0, 10000, 0);

    /// <summary>Stands on a screen, between the canvases below and above its order.</summary>
    /// <param name="screenPosition">Pixels, and the depth.</param>
    public void SetOnUi(Vector3 screenPosition, float scale, int sortingOrder, bool directionIsLeft)
    {
        direction = Direction.Unknown;
        UpdateBillboard(0);
        // A positive scale wipes out an earlier mirroring, so the facing calls below must come
        // after it.
        Object.Placement.LocalScale = new Vector3(scale, scale, 1);
        this.sortingOrder = sortingOrder;
        PlayIdleAnimation(true);
        if (directionIsLeft) SetDirectionLeft();
        else SetDirectionRight();
        SetPositionOnUi(screenPosition);
    }

    public void SetPositionOnUi(Vector3 screenPosition)
    {
        if (Camera.Main is { } camera) Object.Placement.LocalPosition = camera.ScreenToWorld(screenPosition);
    }

    /// <summary>Leans towards a camera that looks down.</summary>
    public void UpdateBillboard(float cameraEulerAngleX)
    {
        if (Object.Active) Object.Placement.LocalAngles = new Vector3(cameraEulerAngleX, 0, 0);
    }

    public void SetAnimatorLocalPosition(Vector3 position)
    {
        if (!avatar.IsGone()) avatar.Object.Placement.LocalPosition = position;
    }

    public void SetDirectionRight() => Face(Direction.Right, 1);

    public void SetDirectionLeft() => Face(Direction.Left, -1);

    public void FlipDirection()
    {
        if (isLeft) SetDirectionRight();
        else SetDirectionLeft();
    }

    public void LookAt(Vector3 to) => LookAt(Object.Placement.LocalPosition, to);

    /// <summary>Towards the left or right; straight ahead, away from the viewer counts as left.</summary>
    public void LookAt(Vector3 from, Vector3 to)
    {
        // Depth decides when X is equal: from Z 0 to Z 5 gives 0 - 5 = -5, which is left. The same
        // spot gives 0 and leaves the facing as it was.
        var way = from.X != to.X ? to.X - from.X : from.Z - to.Z;
        if (way < 0) SetDirectionLeft();
        else if (way > 0) SetDirectionRight();
    }

    void Face(Direction side, float sign)
    {
        direction = side;
        var scale = Object.Placement.LocalScale;
        // Taking the absolute value first makes repeated calls harmless: -2 becomes 2 for the
        // right and stays -2 for the left.
        Object.Placement.LocalScale = scale with { X = sign * System.MathF.Abs(scale.X) };
    }
}
