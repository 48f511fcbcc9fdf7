using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Points at what is to be tapped, out of one of four corners. It belongs where its finger is.</summary>
public sealed class TutorialHand : Component, IUiComponent
{
    const float ShakeWay = 40;
    const double ShakeSeconds = 0.4;

    [Layout] Image hand = null!;

    Sequence? _shakeSequence;

    public delegate Vector2 OnUpdatePosition();

    public enum Direction
    {
        UpLeft = 0,
        UpRight = 1,
        DownLeft = 2,
        DownRight = 3,
    }

    /// <summary>What swings; others may move it themselves.</summary>
    [Layout] public UiRect root { get; private set; } = null!;

    /// <param name="onUpdatePosition">Where the hand has to be, asked as long as it swings.</param>
    public void Setup(Direction dir, Vector2? offset, bool playShake, OnUpdatePosition? onUpdatePosition = null)
    {
        var (angle, side) = dir switch
        {
            Direction.UpLeft => (45, new Vector2(-1, 1)),
            Direction.UpRight => (-45, new Vector2(1, 1)),
            Direction.DownLeft => (-45, new Vector2(-1, -1)),
            Direction.DownRight => (45, new Vector2(1, -1)),
            _ => (0, Vector2.Zero),
        };
        if (side != Vector2.Zero)
        {
            hand.Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * MathF.PI / 180);
            hand.Rect.LocalScale = new(side.X, -side.Y, 1);
        }
        hand.Rect.AnchoredPosition = offset ?? Vector2.Zero;
        Stop();
        if (!playShake) return;
        var way = side * ShakeWay;
        root.AnchoredPosition = way;
        _shakeSequence = new Sequence().Append(root.MoveTo(Vector2.Zero, ShakeSeconds)).Append(root.MoveTo(way, ShakeSeconds)).Loops();
        if (onUpdatePosition == null) return;
        Follow();
        _shakeSequence.OnUpdate(Follow);

        void Follow() => Rect.AnchoredPosition = onUpdatePosition();
    }

    public void Stop()
    {
        _shakeSequence?.Kill();
        _shakeSequence = null;
    }

    protected override void OnDestroy() => Stop();
}
