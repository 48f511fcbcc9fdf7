/*
 * Writes a float as text and shows each letter that has a picture with a sprite renderer of its
 * own. Renderers are pooled: a layout hides them all, takes back as many as the text needs and
 * creates more only when none is free. At the end a SpriteRendererHorizontalLayout, if there is
 * one, sets their positions.
 */
using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>A number of sprites in the world, one for each letter.</summary>
public sealed class SpriteRendererNumber : Component
{
    /// <summary>
    /// Holds hidden renderers too, so changes of order and mask reach them as well.
    /// </summary>
    readonly List<SpriteRenderer> renderers = [];

    [Layout("number")] float shown = 0;
    [Layout] Sprite?[] numberSprites = [];

    /// <summary>With it, digits stand in groups of three and fractions are left out.</summary>
    [Layout] Sprite? commaSprite = null;

    [Layout] Sprite? dotSprite = null;

    /// <summary>With it, numbers from 0 on have a sign, too.</summary>
    [Layout] Sprite? plusSprite = null;

    [Layout] Sprite? minusSprite = null;

    /// <summary>How many children stand before the digits.</summary>
    [Layout] int offsetSibling = 0;

    [Layout("sortingOrder")] int order = 0;
    [Layout("maskInteraction")] MaskMode mask = MaskMode.None;
    [Layout] SpriteRendererHorizontalLayout? layoutInternal = null;

    public float number
    {
        get => shown;
        set
        {
            shown = value;
            Layout();
        }
    }

    public int sortingOrder
    {
        get => order;
        set
        {
            order = value;
            foreach (var renderer in renderers) renderer.Order = value;
        }
    }

    public MaskMode maskInteraction
    {
        get => mask;
        set
        {
            mask = value;
            foreach (var renderer in renderers) renderer.MaskMode = value;
        }
    }

    public void Layout()
    {
        // Destroyed renderers must leave the list before the next line touches their objects.
        renderers.RemoveAll(static renderer => renderer.IsGone());
        // Inactive means free to TakeRenderer; what stays unused remains hidden, and the
        // horizontal layout skips it.
        foreach (var renderer in renderers) renderer.Object.Active = false;
        // The invariant culture makes the decimal point a '.', which PictureOf knows; a local
        // culture might write a ',' there.
        var text = shown.ToString(commaSprite != null ? Const.ThreeDigitComma : "G7", CultureInfo.InvariantCulture);
        if (plusSprite != null && shown >= 0) text = "+" + text;
        var place = offsetSibling;
        foreach (var letter in text)
        {
            // A letter without a picture takes neither a renderer nor a place, so it leaves no
            // gap.
            if (PictureOf(letter) is not { } sprite) continue;
            var renderer = TakeRenderer();
            renderer.ReplaceSprite(sprite);
            // The horizontal layout goes by child order, so reused renderers must be put in the
            // order of the text. With offsetSibling 1, "-12" takes the places 1, 2 and 3.
            renderer.Object.SiblingIndex = place++;
        }
        (layoutInternal ?? Get<SpriteRendererHorizontalLayout>())?.Layout();
    }

    Sprite? PictureOf(char letter) => letter switch
    {
        '+' => plusSprite,
        '-' => minusSprite,
        ',' => commaSprite,
        '.' => dotSprite,
        >= '0' and <= '9' when letter - '0' < numberSprites.Length => numberSprites[letter - '0'],
        _ => null,
    };

    SpriteRenderer TakeRenderer()
    {
        var renderer = renderers.Find(static kept => !kept.Object.Active);
        if (renderer == null) renderers.Add(renderer = new SceneObject("number", Object).Add<SpriteRenderer>());
        // Marks the renderer as taken, so the next letter gets another one.
        renderer.Object.Active = true;
        (renderer.Order, renderer.MaskMode) = (order, mask);
        return renderer;
    }
}
