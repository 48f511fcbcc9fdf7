using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Washes the pictures of a button towards white.</summary>
public class WhiteoutButtonEffect : FlashEffect
{
    readonly List<IWhiteoutGraphic> whiteoutImages = [];
    Color additive = Color.White.WithAlpha(0);

    /// <summary>The alpha holds the amount of white.</summary>
    public Color additiveColor
    {
        get => additive;
        set
        {
            additive = value;
            foreach (var image in whiteoutImages) image.additiveColor = value;
        }
    }

    public float additiveColorFloat
    {
        get => additive.A;
        set
        {
            additive = additive.WithAlpha(value);
            foreach (var image in whiteoutImages) image.additiveColorFloat = value;
        }
    }

    protected override float Strength
    {
        get => additiveColorFloat;
        set => additiveColorFloat = value;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (targetButton == null) return;
        Object.GetAllBelow(whiteoutImages);
        additiveColorFloat = flashFromAlpha;
    }
}
