/*
 * Shows a number that pops up, rises and fades, as a Sequence the caller places in time.
 * PlayNumber resets position and alpha when called; the sequence then switches the root on, and
 * off again at 3.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A number that pops up, rises and fades.</summary>
public sealed class FlyDigit : BaseScript
{
    const float Margin = 40;

    [Layout("root")] UiRect _root = null!;
    [Layout("canvas")] CanvasGroup _canvas = null!;
    [Layout("digitRect")] UiRect _digitRect = null!;
    [Layout("digit")] HalvoDigitController _digit = null!;

    public Sequence PlayNumber(long digit)
    {
        _root.AnchoredPosition = Vector2.Zero;
        _canvas.Alpha = 1;
        return new Sequence()
            .Insert(0, () => Show(digit))
            .Insert(0, _root.MoveYTo(80, 3).Ease(Ease.OutCubic))
            .Insert(1.5, _canvas.FadeTo(0, 4 * Const.spf).Ease(Ease.OutCubic))
            .Insert(3, () => _root.Object.Active = false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _root.Object.Active = false;
    }

    void Show(long digit)
    {
        _root.Object.Active = true;
        _digit.number = digit;
        // The digits must be laid out before their width is read, or the frame would be sized to
        // the earlier number.
        Layout.Now(_digitRect);
        _root.SetSizeDeltaX(_digitRect.SizeDelta.X + Margin);
    }
}
