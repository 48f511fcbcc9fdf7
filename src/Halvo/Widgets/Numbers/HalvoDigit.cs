/*
 * Shows one decimal place with a picture from its controller's current style. SetDigit stores the
 * value and redraws, while the controller calls UpdateStyle alone after a style change to redraw
 * the same value. An image must be there first, from Setup or from the layout.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One digit of a <see cref="HalvoDigitController"/>.</summary>
public sealed class HalvoDigit : Component, IUiComponent
{
    [Layout] public Image? digitImage { get; private set; }

    HalvoDigitController? digitController;
    byte shown;

    public byte digit
    {
        get => shown;
        set => SetDigit(value);
    }

    public void Setup(HalvoDigitController controller, Image image) => (digitController, digitImage) = (controller, image);

    public void SetDigit(byte digit)
    {
        if (digit > 9) throw new ArgumentOutOfRangeException(nameof(digit), "HalvoDigitは1桁しか入力できません");
        shown = digit;
        UpdateStyle();
    }

    public void UpdateStyle()
    {
        // Digits from the layout never went through Setup, so they look for the controller on
        // their parent.
        digitController ??= Object.Parent!.Get<HalvoDigitController>();
        digitImage!.ReplaceSprite(digitController!.digitSprites[shown]);
        digitImage!.SetNativeSize();
    }

    public void SetColor(Color color) => digitImage!.Color = color;

    public void SetScale(float scale) => Rect.LocalScale = new Vector3(scale);
}
