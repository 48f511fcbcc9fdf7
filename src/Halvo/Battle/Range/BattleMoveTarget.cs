/*
 * Marks a chosen cell with a coloured ring that turns in steps, and with a flash when it appears.
 * Setup comes first; then Show starts the entrance, UpdatePerFrame plays it and passes from Show
 * to Loop, and Hide stops the work per frame. The turning goes on in both visible states, while
 * scale and flash change only during the entrance.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Util;

namespace Halvo;

/// <summary>A turning ring in a player's colour, on the cell that his pin points to.</summary>
public sealed class BattleMoveTarget : BattleTile
{
    const float FrameRate = 30;
    const uint RingColorMe = 0xF2F508, RingColorFriend0 = 0xF5086C, RingColorFriend1 = 0x81EAFF;

    /// <summary>The scale at which the ring comes to rest while it appears.</summary>
    const float RestScale = 0.74f;

    /// <summary>
    /// A quarter turn in 15 frames, then a pause of 15, twice over. The loop jumps from 180 back to
    /// 0 degrees, which goes unseen only if the ring looks the same after half a turn.
    /// </summary>
    static readonly AfterEffectsCurveFloat _ringRotationCurve = new([0, 15, 30, 45, 60], [0, 90, 90, 180, 180]);
    /// <summary>
    /// Overshoots to 90 percent, dips to 65 and settles at 74, the value that RestScale must match.
    /// </summary>
    static readonly AfterEffectsCurveFloat _showRingScaleCurve = new([0, 3, 5, 7], [0, 90, 65, 74], isPercent: true);
    static readonly AfterEffectsCurveFloat _showFlashOpacityCurve = new([0, 5], [1, 0]);
    /// <summary>
    /// The longer of 7 and 5 frames, so the entrance lasts about 0.23 seconds.
    /// </summary>
    static readonly float _showDuration = MathF.Max(_showRingScaleCurve.duration, _showFlashOpacityCurve.duration);

    [Layout] SpriteRenderer? ring = null!;
    [Layout] SpriteRenderer flash = null!;
    [Layout] SceneObject ringScale = null!;

    State _state = State.NotInitialized;
    /// <summary>
    /// Show resets _frame for the entrance but lets _rotationFrame run on, so the ring does not
    /// jerk when shown again.
    /// </summary>
    float _rotationFrame, _frame;
    Vector3 _originalRingScale;

    public enum State { Show = 0, Loop = 1, Hide = 2, NotInitialized = 3 }

    public BattleCoreCharacter.ThemeColor themeColor { get; set; }

    public override bool IsDisposed => ring == null;

    public override void Setup()
    {
        // The entrance multiplies this scale; without Setup it would be zero and the ring would
        // vanish.
        _originalRingScale = ringScale.Placement.LocalScale;
        flash.Enabled = false;
        _state = State.Hide;
    }

    public override void SetSortingOrder(int value) => (ring!.Order, flash.Order) = (value, value + 1);

    public void SetColor(BattleCoreCharacter.ThemeColor themeColor)
    {
        this.themeColor = themeColor;
        ring!.Color = ColorUtil.MakeA1(themeColor switch
        {
            BattleCoreCharacter.ThemeColor.SelfYellow => RingColorMe,
            BattleCoreCharacter.ThemeColor.AllyRed => RingColorFriend0,
            BattleCoreCharacter.ThemeColor.AllyBlue => RingColorFriend1,
            _ => 0xFFFFFF,
        });
    }

    /// <summary>Appears anew if it is there already.</summary>
    public void Show()
    {
        Debug.Assert(_state != State.NotInitialized, "A move target needs Setup().");
        (_state, _frame, shown) = (State.Show, 0, true);
        ring!.Enabled = flash.Enabled = true;
    }

    public void Hide()
    {
        Debug.Assert(_state != State.NotInitialized, "A move target needs Setup().");
        if (_state == State.Hide) return;
        (_state, shown) = (State.Hide, false);
        ring!.Enabled = flash.Enabled = false;
    }

    public override void UpdatePerFrame(float deltaTime)
    {
        if (_state == State.Hide) return;
        _rotationFrame += deltaTime * FrameRate;
        _frame += deltaTime * FrameRate;
        ring!.Placement.LocalAngles = new Vector3(0, 0, _ringRotationCurve.GetLooped(_rotationFrame));
        if (_state != State.Show) return;
        // Dividing by RestScale makes the entrance end at the original size: the peak is 0.9 /
        // 0.74, about 1.22 times that size, and the end 0.74 / 0.74 = 1.
        ringScale.Placement.LocalScale = _originalRingScale * (_showRingScaleCurve.Get(_frame) / RestScale);
        flash.Color = Color.White with { A = _showFlashOpacityCurve.Get(_frame) };
        // Tested last, so the step that ends the entrance still writes scale and flash.
        if (_frame >= _showDuration) _state = State.Loop;
    }

    /// <summary>
    /// The null ring is what IsDisposed looks at.
    /// </summary>
    public override void Dispose() => (ring, flash, ringScale) = (null, null!, null!);
}
