/*
 * Draws one edge piece as a line with two lights that drift off it and fade, round after round.
 * The view takes a piece with MakeBorder, which shows it, and then one of the Configure methods
 * hangs it on a cell and sets place, sprite, material and colour. From then on UpdatePerFrame
 * moves the lights along the axis that _side selects. Pieces are used again after Hide, so
 * Configure has to overwrite what the last use left behind.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One edge of the line around cells that belong together. Light rises from it.</summary>
public sealed partial class BattleRangeTileBorder : Component, IPerFrameUpdatableComponent
{
    public const int SortingOrder = BattleStage.SortingOrder.RangeTileFlame;

    [Layout] SpriteRenderer? line = null!;
    [Layout] SpriteRenderer shadowA = null!;
    [Layout] SpriteRenderer shadowB = null!;
    [Layout] Material normalMaterial = null!;
    [Layout] Material additiveMaterial = null!;

    /// <summary>Lines that run into the depth look thinner.</summary>
    [Layout] Sprite? upDownSprite = null;
    [Layout] Sprite? sideSprite = null;

    /// <summary>Seconds of a round, and how much later the second light rises.</summary>
    [Layout] float shadowRaiseInterval = 1, shadowRaiseDelayInterval = 0.3f;

    /// <summary>
    /// Seconds into the present round. Configure does not reset it, so a piece used again goes on
    /// from where it stopped.
    /// </summary>
    float _time;
    Side _side;

    public enum Side { Up = 0, Down = 1, Left = 2, Right = 3 }

    /// <summary>Whether the piece has to make room for one at its left or right end.</summary>
    public enum Incline { LeftOfCenter = 0, RightOfCenter = 1, Center = 2 }

    public bool shown { get; private set; }

    /// <summary>
    /// Null for the player's own ranges. Hide leaves it in place, so a hidden piece still counts
    /// under its last owner until Configure replaces it.
    /// </summary>
    public IBattleCharacterState? owner { get; private set; }

    public SceneObject sceneObject => Object;

    /// <summary>
    /// The line doubles as the mark of disposal. Show, Hide and Configure dereference it, so none
    /// of them may be called after Dispose.
    /// </summary>
    public bool IsDisposed => line == null;

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public void Configure(IBattleCharacterState? owner, BattleRangeTile tile, Side side, Color color, Incline incline, bool additive)
    {
        (this.owner, _side) = (owner, side);
        // The parent comes first because Place writes local coordinates, which count from the
        // cell.
        Object.SetParent(tile.Object);
        Place(side, incline);
        line!.Sprite = side is Side.Up or Side.Down ? upDownSprite : sideSprite;
        foreach (var strip in (ReadOnlySpan<SpriteRenderer>)[line, shadowA, shadowB])
            (strip.Order, strip.SharedMaterial, strip.Color) = (SortingOrder, additive ? additiveMaterial : normalMaterial, color);
    }

    /// <summary>A piece above or below makes room for the one at its end.</summary>
    public void ConfigureSideUpDown(IBattleCharacterState? owner, BattleRangeTile tile, Side side, Color color, bool hasSideLeft, bool hasSideRight, bool additive) =>
        Configure(owner, tile, side, color, hasSideLeft == hasSideRight ? Incline.Center : hasSideLeft ? Incline.LeftOfCenter : Incline.RightOfCenter, additive);

    public void ConfigureSideLeftRight(IBattleCharacterState? owner, BattleRangeTile tile, Side side, Color color, bool additive) =>
        Configure(owner, tile, side, color, Incline.Center, additive);

    public void UpdatePerFrame(float deltaTime)
    {
        _time += deltaTime;
        // Subtracting keeps the overshoot: with an interval of 1, a time of 1.02 becomes 0.02, so
        // the rhythm does not drift with the frame rate.
        if (_time >= shadowRaiseInterval) _time -= shadowRaiseInterval;
        var late = _time - shadowRaiseDelayInterval;
        var (a, b) = (CalcEase(_time, shadowRaiseInterval), CalcEase(late, shadowRaiseInterval));
        if (_side is Side.Up or Side.Down)
        {
            shadowA.Placement.LocalPosition = shadowA.Placement.LocalPosition with { Y = a * 0.18f };
            shadowB.Placement.LocalPosition = shadowB.Placement.LocalPosition with { Y = b * 0.16f };
        }
        else
        {
            shadowA.Placement.LocalPosition = shadowA.Placement.LocalPosition with { X = a * 0.3f };
            shadowB.Placement.LocalPosition = shadowB.Placement.LocalPosition with { X = b * 0.28f };
        }
        shadowA.Color = shadowA.Color with { A = 1 - a };
        // The second light fades over the interval less its delay, so that it is gone just as the
        // round ends. With 1 and 0.3, late reaches 0.7 at the end of the round, and 0.7 / 0.7
        // eases to 1, which leaves an alpha of 0.
        shadowB.Color = shadowB.Color with { A = 1 - CalcEase(late, shadowRaiseInterval - shadowRaiseDelayInterval) };
    }

    public void Dispose() => (line, owner) = (null, null);

    /// <summary>
    /// Smoothstep: slow at both ends, with 0 giving 0, 0.25 giving about 0.16, 0.5 giving 0.5 and 1
    /// giving 1.
    /// </summary>
    static float CalcEase(float time, float duration) => time / duration is var u ? u * u * (3 - 2 * u) : 0;

    void SetShown(bool value) => shown = line!.Enabled = shadowA.Enabled = shadowB.Enabled = value;

    /// <summary>On the edge of the cell it hangs on, leaning a little out of the board.</summary>
    void Place(Side side, Incline incline)
    {
        // UpdatePerFrame writes a single axis, so a piece that was Up and is now Left would keep
        // its old Y offset without this.
        shadowA.Placement.LocalPosition = shadowB.Placement.LocalPosition = Vector3.Zero;
        // With a side piece at the left end alone, the strip moves by -0.035 and its X scale drops
        // from 1.07 to 1.04. Left and Right pieces ignore the incline.
        var x = incline switch { Incline.LeftOfCenter => -0.035f, Incline.RightOfCenter => 0.035f, _ => 0 };
        var (position, angles, scale) = side switch
        {
            Side.Up => (new Vector3(x, 0.73f, -0.02f), new Vector3(350, 0, 0), Length()),
            Side.Down => (new Vector3(x, -0.485f, -0.02f), new Vector3(350, 0, 0), Length()),
            Side.Left => (new Vector3(-0.87f, 0, -0.02f), new Vector3(0, 350, 90), new Vector3(0.78f, 0.5f, 1)),
            Side.Right => (new Vector3(0.87f, 0, -0.02f), new Vector3(180, 10, 270), new Vector3(0.78f, 0.5f, 1)),
            _ => throw new NotSupportedException("渡されているサイドタイプはサポートしません"),
        };
        (Placement.LocalPosition, Placement.LocalAngles, Placement.LocalScale) = (position, angles, scale);

        Vector3 Length() => new(incline == Incline.Center ? 1.07f : 1.04f, 1, 1);
    }
}
