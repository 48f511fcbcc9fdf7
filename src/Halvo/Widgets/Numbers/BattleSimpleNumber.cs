using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A number in fixed places, one image each. Creates nothing and redraws only a new value.</summary>
public sealed class BattleSimpleNumber : Component, IDisposable
{
    [Layout] Sprite[] digitSprites = [];

    /// <summary>Pictures that several displays share; counts before the own ones.</summary>
    [Layout] SpriteArray? digitSpriteAsset = null;

    /// <summary>The highest place first; fewer than ten.</summary>
    [Layout] Image[] digitImages = [];

    /// <summary>Stands before the hundreds of larger numbers.</summary>
    [Layout] Image? comma = null;

    /// <summary>Images take the size of their picture.</summary>
    [Layout] bool autoResize = true;

    [Layout] RightwardLayoutGroup? rightwardLayoutGroup = null;

    int shown;
    Vector2[] spriteSizes = [];
    bool isDisposed;

    public int GetValue() => shown;

    /// <summary>From the right edge to the first digit.</summary>
    public float shownWidth
    {
        get
        {
            foreach (var image in digitImages)
                if (image.Object.Active) return image.Rect.SizeDelta.X / 2 - image.Rect.AnchoredPosition.X;
            return 0;
        }
    }

    public void SetValue(int value)
    {
        if (value == shown) return;
        shown = value;
        UpdateValue();
    }

    public void SetColor(Color color)
    {
        foreach (var image in digitImages) image.Color = color;
        if (comma != null) comma.Color = color;
    }

    /// <summary>Seen with the next value.</summary>
    public void EnableAutoResize(bool enable) => autoResize = enable;

    public void UpdateValue()
    {
        var sprites = digitSpriteAsset.OrNull()?.Sprites ?? digitSprites;
        if (spriteSizes.Length < sprites.Count) spriteSizes = [.. sprites.Select(sprite => sprite.Size)];
        var place = 1;
        for (var i = 1; i < digitImages.Length; i++) place *= 10;
        var rest = shown = (int)Math.Clamp(shown, 0, 10L * place - 1);
        var hasBegun = false;
        foreach (var image in digitImages)
        {
            var digit = rest / place;
            hasBegun |= place == 1 || digit > 0;
            image.Object.Active = hasBegun;
            if (hasBegun) Show(image, sprites, digit);
            rest -= digit * place;
            place /= 10;
        }
        if (comma != null) comma.Object.Active = shown >= 1000;
        rightwardLayoutGroup?.Layout();
    }

    public void Dispose()
    {
        (digitSprites, digitSpriteAsset, digitImages, spriteSizes) = ([], null, [], []);
        isDisposed = true;
    }

    public bool IsDisposed() => isDisposed;

    void Show(Image image, IReadOnlyList<Sprite> sprites, int digit)
    {
        if (digit >= sprites.Count) return;
        image.ReplaceSprite(sprites[digit]);
        if (autoResize) image.Rect.SizeDelta = spriteSizes[digit];
    }
}
