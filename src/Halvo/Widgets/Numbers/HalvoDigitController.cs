using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>
/// A number of digit pictures in a row layout. Digits are kept for the next, longer number; only what goes beyond
/// <c>cacheDigits</c> is cleared away again.
/// </summary>
public partial class HalvoDigitController : BaseScript, IUiComponent
{
    [Layout("style")] DigitStyle digitStyle = DigitStyle.Ap;
    [Layout("customStyle")] Sprite[] customSprites = [];

    /// <summary>Custom pictures that several displays share; counts before the own ones.</summary>
    [Layout] SpriteArray? customStyleAsset = null;

    [Layout("number")] long shown;
    [Layout] int zeroPadding = 0;
    [Layout("scale")] float digitScale = 1;
    [Layout("color")] Color tint = Color.White;

    /// <summary>How many digits are kept while they are hidden.</summary>
    [Layout] protected int cacheDigits = 5;

    [Layout] Image? sign = null;
    [Layout] Sprite? signPlus = null;
    [Layout] Sprite? signMinus = null;

    readonly List<HalvoDigit> digits = [];
    Sprite?[] sprites = new Sprite?[10];

    public IReadOnlyList<HalvoDigit> digitObjects => digits;

    public IReadOnlyList<Sprite?> digitSprites => sprites;

    public IReadOnlyList<Sprite> customStyle => customStyleAsset.OrNull()?.Sprites ?? customSprites;

    public UiRect rectTransform => Rect;

    /// <summary>Negative numbers need a sign picture and a minus; without them they show as 0.</summary>
    public long number
    {
        get => shown;
        set
        {
            shown = value < 0 && (sign == null || signMinus == null) ? 0 : value;
            if (sprites[0].IsGone()) ApplyStyle();
            ApplyNumber();
        }
    }

    public DigitStyle style
    {
        get => digitStyle;
        set
        {
            digitStyle = value;
            ApplyStyle();
        }
    }

    public float scale
    {
        get => digitScale;
        set
        {
            digitScale = value;
            ApplyScale();
        }
    }

    public Color color
    {
        get => tint;
        set
        {
            tint = value;
            ApplyColor();
        }
    }

    public float alpha
    {
        get => tint.A;
        set => color = tint.WithAlpha(value);
    }

    protected RowLayout _layoutGroup => Get<RowLayout>() ?? throw new InvalidOperationException("LayoutGroup is not allowed null");

    /// <summary>How many digits are seen.</summary>
    protected int ShownDigits => Math.Max(CountDigits(shown), zeroPadding);

    protected Image? Sign => sign;

    public void SetCustomStyle(IEnumerable<Sprite> sprites)
    {
        digitStyle = DigitStyle.Custom;
        customSprites = [.. sprites];
        ApplyStyle();
    }

    /// <summary>Seen with the next number.</summary>
    public void SetZeroPadding(int zeroPadding) => this.zeroPadding = zeroPadding;

    /// <summary>Seen with the next number.</summary>
    public void SetSignSprite(Sprite? plus, Sprite? minus) => (signPlus, signMinus) = (plus, minus);

    public void CreateSignImage()
    {
        if (signPlus == null || signMinus == null || sign != null) return;
        sign = MakeImage("sign");
        sign.Object.MoveToBack();
        ApplyNumber();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A number that stands in the layout.
        if (shown != 0 && Get<RowLayout>() != null) number = shown;
    }

    void ApplyStyle()
    {
        // Without any pictures, as in most tests, none is missed.
        var isCustom = customStyle.Count == 10 || customStyle.Count == 0 && digitStyle == DigitStyle.Custom;
        var source = isCustom ? customStyle : Assets.LoadAll<Sprite>(DigitSheets.PathOf(digitStyle));
        sprites = [.. source.Take(10), .. new Sprite?[Math.Max(0, 10 - source.Count)]];
        ResetDigitObjectArray();
        foreach (var digit in digits) digit.UpdateStyle();
    }

    static int CountDigits(long number)
    {
        var count = 1;
        while ((number /= 10) != 0) count++;
        return count;
    }
}
