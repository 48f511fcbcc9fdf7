/*
 * Holds one whole number and shows it on one button per digit, the highest place first. Clicks and
 * keys both go through the setter of value, which writes the digits anew and calls onUpdate. The
 * buttons only show the number and are never read back.
 */
using System;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>A number with a fixed count of digits: a click raises a digit, keys write while the input has the focus.</summary>
public sealed class DebugUiNumberInput : DebugUiPanel
{
    readonly DebugUiButton[] _digits;
    readonly Color32 _defaultColor;
    int _value;

    public DebugUiNumberInput(int digitCount, int initialValue, float height) : base(Unbounded, Unbounded, true, true, false)
    {
        _digits = new DebugUiButton[digitCount];
        // Runs from the right: with three digits the places 1, 10 and 100 go to the indexes 2, 1
        // and 0.
        for (var (i, place) = (digitCount - 1, 1); i >= 0; i--, place *= 10)
        {
            // A copy for the closure, because place goes on changing in the loop.
            var worth = place;
            // A 9 turns to 0 without a carry: a click on the tens of 395 subtracts 90 and gives
            // 305.
            _digits[i] = new DebugUiButton("0", 0.6f * height, height, false) { onClick = () => value += _value / worth % 10 == 9 ? -9 * worth : worth };
        }
        foreach (var digit in _digits) AddChildAuto(digit);
        AdjustSize();
        (eventEnabled, draggable, _defaultColor) = (true, true, backgroundColor);
        // Last, since the setter needs the buttons. onUpdate cannot be set yet, so the first value
        // is not reported.
        value = initialValue;
    }

    public Color32 activeColor { get; set; } = new(120, 120, 90, 128);

    public Action<int>? onUpdate { get; set; }

    public int value
    {
        get => _value;
        set
        {
            _value = value;
            // Expects 0 to 999 for three digits. 47 is split from the left: 47 / 100 is 0, the
            // rest 47 / 10 is 4, and 7 remains.
            var (place, rest) = ((int)Math.Pow(10, _digits.Length - 1), value);
            foreach (var digit in _digits)
            {
                digit.text = (rest / place).ToString(CultureInfo.InvariantCulture);
                (rest, place) = (rest % place, Math.Max(place / 10, 1));
            }
            onUpdate?.Invoke(value);
        }
    }

    protected override void Update()
    {
        // The focus may be on a digit button instead of the panel, so both are asked.
        var isActive = hasFocus || _digits.Any(static digit => digit.hasFocus);
        backgroundColor = isActive ? activeColor : _defaultColor;
        if (!isActive) return;
        // A key pushes the digits to the left and the highest falls out: with three digits, 123
        // and then 4 give 1234 % 1000 = 234. The product is a long, as ten times the value may not
        // fit an int.
        for (var key = 0; key < 10; key++)
            if (Keyboard.IsPressed(Key.Digit0 + key) || Keyboard.IsPressed(Key.Pad0 + key)) value = (int)((_value * 10L + key) % (long)Math.Pow(10, _digits.Length));
    }
}
