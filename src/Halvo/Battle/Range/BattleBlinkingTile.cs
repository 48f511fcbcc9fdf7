/*
 * Draws a cell marker whose opacity follows a looping curve that the subclass supplies. Show and
 * Hide switch the picture, and UpdatePerFrame advances the frame counter and writes the opacity.
 * The two subclasses differ in their curve alone.
 */
using Engine;

namespace Halvo;

/// <summary>One picture on a cell whose opacity goes up and down.</summary>
public abstract class BattleBlinkingTile : BattleTile
{
    const float FrameRate = 30;

    [Layout] SpriteRenderer? picture = null!;

    /// <summary>
    /// Counts in curve frames, not in rendered ones, and is not reset by Show, so the blinking goes
    /// on from where it was.
    /// </summary>
    float _frame;

    public override bool IsDisposed => picture == null;

    protected abstract AfterEffectsCurveFloat AlphaCurve { get; }

    public override void Setup() { }

    public override void SetSortingOrder(int value) => picture!.Order = value;

    public void Show(BattleRangeView.ShowType showType)
    {
        (shown, picture!.Enabled) = (true, true);
        // An earlier appearance may still be scaling and would work against the scale set below.
        Tweens.Kill(Object);
        if (showType == BattleRangeView.ShowType.Appear)
        {
            Placement.LocalScale = default;
            Placement.ScaleTo(1, 0.25).Ease(Ease.InCirc);
        }
        else Placement.LocalScale = System.Numerics.Vector3.One;
    }

    public void Hide() => (shown, picture!.Enabled) = (false, false);

    public override void UpdatePerFrame(float deltaTime)
    {
        _frame += deltaTime * FrameRate;
        // Replaces the whole colour, so a tint given to the picture elsewhere does not last.
        picture!.Color = Color.White with { A = AlphaCurve.GetLooped(_frame) };
    }

    public override void Dispose() => picture = null;
}

/// <summary>The cell on which the one who is about to move stands.</summary>
public sealed class BattleUnmovableSelfRangeTile : BattleBlinkingTile
{
    /// <summary>
    /// Two flashes from 70 to 100 percent, then a rest; 60 frames at 30 a second make a loop of 2
    /// seconds.
    /// </summary>
    static readonly AfterEffectsCurveFloat curve = new([0, 5, 10, 20, 25, 30, 40, 45, 50, 60], [70, 100, 70, 70, 100, 70, 70, 100, 70, 70], isPercent: true);

    protected override AfterEffectsCurveFloat AlphaCurve => curve;
}

/// <summary>Where the tutorial wants the player to go.</summary>
public sealed class BattleTutorialMoveRangeTile : BattleBlinkingTile
{
    /// <summary>
    /// Rises from nothing to 30 percent and back within 24 frames, a loop of 0.8 seconds.
    /// </summary>
    static readonly AfterEffectsCurveFloat curve = new([0, 3, 6, 9, 12, 15, 18, 21, 24], [0, 0, 10, 30, 30, 30, 10, 0, 0], isPercent: true);

    protected override AfterEffectsCurveFloat AlphaCurve => curve;
}
