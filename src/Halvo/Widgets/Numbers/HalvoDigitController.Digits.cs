/*
 * Keeps the digit objects of the row in step with the number. The children of the row layout are
 * the source of truth: the list is read from them, highest place first, before a number is
 * applied. ApplyNumber then creates what is missing, fills the places from the right, sets the
 * sign, clears away surplus digits and colours the rest.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

public partial class HalvoDigitController
{
    protected void ResetDigitObjectArray() => GetDigitObjects(digits, incluedInactive: true);

    protected List<HalvoDigit> GetDigitObjects(bool incluedInactive)
    {
        var found = new List<HalvoDigit>();
        GetDigitObjects(found, incluedInactive);
        return found;
    }

    /// <summary>
    /// New images join the row, and reading the children afterwards brings them into the list at
    /// their true place.
    /// </summary>
    protected virtual void CreateDigits(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var image = MakeImage("digit");
            image.Rect.LocalScale = new Vector3(digitScale);
            image.Object.Add<HalvoDigit>().Setup(this, image);
        }
        ResetDigitObjectArray();
    }

    protected virtual void ApplyNumber()
    {
        ResetDigitObjectArray();
        if (digits.Count < cacheDigits) CreateDigits(cacheDigits - digits.Count);
        var count = ShownDigits;
        if (digits.Count < count) CreateDigits(count - digits.Count);
        var rest = shown;
        for (var place = 0; place < digits.Count; place++)
        {
            // The last digit in the row is the ones place, so the index runs backwards while the
            // number is divided down.
            var digit = digits[digits.Count - 1 - place];
            digit.Object.Active = place < count;
            // The remainder of a negative number is negative; taking Abs of it, not of the whole
            // number, also works for the smallest long. For -42 the places get 2 and 4.
            if (place < count) digit.SetDigit((byte)Math.Abs(rest % 10));
            rest /= 10;
        }
        ShowSign();
        DestroyUnusedDigits();
        ApplyColor();
    }

    protected virtual void ApplyColor()
    {
        if (sign != null) sign.Color = tint;
        foreach (var digit in digits) digit.SetColor(tint);
    }

    protected virtual void ApplyScale()
    {
        ResetDigitObjectArray();
        foreach (var digit in digits) digit.SetScale(digitScale);
    }

    protected Image MakeImage(string name)
    {
        var image = new SceneObject(name, _layoutGroup.Object).Add<Image>();
        image.Touchable = false;
        return image;
    }

    void GetDigitObjects(List<HalvoDigit> into, bool incluedInactive)
    {
        into.Clear();
        foreach (var child in _layoutGroup.Object.Children)
            if ((incluedInactive || child.Active) && child.Get<HalvoDigit>() is { } digit) into.Add(digit);
    }

    void ShowSign()
    {
        if (sign == null) return;
        var sprite = shown < 0 ? signMinus : signPlus;
        sign.Object.Active = sprite != null;
        if (sprite == null) return;
        sign.ReplaceSprite(sprite);
        sign.SetNativeSize();
    }

    void DestroyUnusedDigits()
    {
        // Hidden digits stand at the front, so the loop stops at the first visible one. With
        // cacheDigits 5, going from 1234567 to 12 destroys two of seven and keeps three hidden.
        for (var surplus = digits.Count - cacheDigits; surplus > 0 && !digits[0].Object.Active; surplus--)
        {
            digits[0].Object.Destroy();
            digits.RemoveAt(0);
        }
    }
}
