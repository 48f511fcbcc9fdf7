/*
 * Extends the digit row with separators that stand as further children of the same row layout.
 * Each new number first runs through the base class, which creates and fills the digits, and only
 * then are the commas counted, created and moved between them. Colour and scale changes go to the
 * digits first and then to the commas.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A number with a mark between its groups of three digits.</summary>
public class HalvoCommaDigitController : HalvoDigitController
{
    static readonly Vector2 baseline = new(0.5f, 0);

    [Layout] Sprite? commaSprite = null;

    readonly List<HalvoDigitComma> commas = [];

    protected IReadOnlyList<HalvoDigitComma> Commas => commas;

    /// <summary>For marks that are made from now on.</summary>
    public void SetCommaSprite(Sprite? sprite) => commaSprite = sprite;

    /// <summary>
    /// The base call ends by reading the children anew, so the loop reaches new digits and those
    /// from the layout alike.
    /// </summary>
    protected override void CreateDigits(int count)
    {
        base.CreateDigits(count);
        foreach (var digit in digitObjects) digit.Rect.Pivot = baseline;
    }

    protected override void ApplyNumber()
    {
        base.ApplyNumber();
        UpdateComma();
    }

    protected override void ApplyColor()
    {
        base.ApplyColor();
        foreach (var comma in commas) comma.SetColor(color);
    }

    protected override void ApplyScale()
    {
        base.ApplyScale();
        foreach (var comma in commas) comma.SetScale(scale);
    }

    /// <summary>
    /// Needs the digits in place already: they number at least ShownDigits, which keeps the index
    /// from the end within the list.
    /// </summary>
    void UpdateComma()
    {
        FindCommas();
        // Padding zeros count too: 3 digits need no comma, 4 need one, 7 need two.
        var wanted = (ShownDigits - 1) / 3;
        while (commas.Count < wanted) commas.Add(MakeComma());
        for (var i = 0; i < commas.Count; i++)
        {
            var place = commas[i].Object;
            place.Active = i < wanted;
            if (i >= wanted) continue;
            // In front of the digit that begins the group, counted from the right.
            var before = digitObjects[^(3 * (i + 1))].Object.SiblingIndex;
            // A comma that stands further left leaves a gap when it moves, and the digit slips
            // down by one; hence the minus 1.
            place.SiblingIndex = place.SiblingIndex < before ? before - 1 : before;
        }
    }

    void FindCommas()
    {
        commas.Clear();
        foreach (var child in _layoutGroup.Object.Children)
            if (child.Get<HalvoDigitComma>() is { } comma) commas.Add(comma);
    }

    HalvoDigitComma MakeComma()
    {
        var image = MakeImage("comma");
        image.Rect.Pivot = baseline;
        image.Rect.LocalScale = new Vector3(scale);
        image.ReplaceSprite(commaSprite);
        image.SetNativeSize();
        image.Color = color;
        var comma = image.Object.Add<HalvoDigitComma>();
        comma.Setup(image);
        return comma;
    }
}
