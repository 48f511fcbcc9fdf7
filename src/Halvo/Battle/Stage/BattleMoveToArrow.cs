/*
 * Shows an arrow over a cell, turned to the camera, fading and bobbing in a loop. PlaceArrowTo
 * moves this component while the animation moves the sprite's own placement, so the arrow can be
 * placed anew without disturbing the loop.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Bobs over the cell that the player has chosen to go to.</summary>
public sealed class BattleMoveToArrow : Component, IDisposable
{
    [Layout] SpriteRenderer? arrow = null!;

    Sequence? _sequence;

    public bool IsDisposed => arrow == null;

    public void Setup() => Hide();

    public void ShowAt(int x, int y, Camera camera3d)
    {
        arrow!.Enabled = true;
        PlaceArrowTo(x, y, camera3d);
        arrow.Color = Color.White;
        StartAnimation();
    }

    public void Hide()
    {
        arrow!.Enabled = false;
        StopAnimation();
    }

    public void PlaceArrowTo(int x, int y, Camera camera3d)
    {
        var angles = camera3d.Placement.LocalAngles;
        Placement.LocalAngles = new Vector3(-angles.X, angles.Y + 180, 0);
        // Half the sprite's height as scaled, by which the centre is lifted so that the lower edge
        // meets the cell.
        var half = (arrow!.Sprite?.Area.Height ?? 0) * Placement.LocalScale.X / 2;
        Placement.LocalPosition = MathUtil.GetWorldPositionOnBillboard(camera3d, BattleUtil.ToWorldPosition(x, y), half);
    }

    public void StartAnimation()
    {
        // Otherwise two sequences would pull at the same sprite after a second ShowAt.
        StopAnimation();
        var place = arrow!.Placement;
        _sequence = new Sequence()
            .Append(arrow.FadeTo(0.6f, 0.2)).Join(MoveY(place, -0.1f))
            .Append(arrow.FadeTo(1, 0.2)).Join(MoveY(place, 0.1f));
        _sequence.Loops(-1);
    }

    public void StopAnimation()
    {
        _sequence?.Kill();
        _sequence = null;
        // A killed sequence leaves the sprite wherever it was in its bob.
        arrow!.Placement.LocalPosition = Vector3.Zero;
    }

    public void Dispose() => (arrow, _sequence) = (null, null);

    static Tween MoveY(Placement place, float y) => place.MoveLocalTo(new Vector3(0, y, 0), 0.2);

    protected override void OnCreate() => arrow!.Enabled = false;
}
