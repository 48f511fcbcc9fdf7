/*
 * Checks number displays made of digit pictures, in the user interface and in the world. Each
 * picture carries its character as its name, so Read can turn the visible children back into a
 * string, which is compared with the expected text. Displays are reused for several numbers, so
 * digits left over from an earlier one would be seen too.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class NumberTests : WidgetTest
{
    /// <summary>
    /// Indices 0 to 9 are the digits, 10 the comma, 11 plus, 12 minus and 13 the dot. The comma is
    /// 10 wide and the others 30, which the width checks rely on.
    /// </summary>
    static readonly Sprite[] pictures = [.. "0123456789,+-.".Select(letter => new Sprite(new Texture(letter == ',' ? 10 : 30, 40, letter.ToString())))];

    T Display<T>(int cache) where T : HalvoDigitController, new()
    {
        var display = SceneObject.Instantiate<T>(Template.Build("Number", root =>
        {
            root.Add<RowLayout>().Spacing = 2;
            LayoutPlan.Of(typeof(T)).Member("cacheDigits")!.Set(root.Add<T>(), cache);
        }), Stage);
        (display as HalvoCommaDigitController)?.SetCommaSprite(pictures[10]);
        display.SetCustomStyle(pictures.Take(10));
        return display;
    }

    /// <summary>What is seen, from left to right.</summary>
    static string Read(SceneObject display) =>
        string.Concat(Shown(display).Select(child => child.Get<Image>()?.Sprite?.Name ?? child.Get<SpriteRenderer>()?.Sprite?.Name));

    /// <summary>
    /// Spare digits may be kept inactive, and destroyed ones may still be listed as children, so
    /// both are skipped.
    /// </summary>
    static List<SceneObject> Shown(SceneObject display)
    {
        var shown = new List<SceneObject>();
        foreach (var child in display.Children)
            if (child.Active && !child.IsGone()) shown.Add(child);
        return shown;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Digits_on_show_are_the_number(bool hasSign)
    {
        // The fixed seed gives the same numbers on each run, so a failure can be repeated.
        var random = new Random(7);
        // The caches run from one digit to twelve while numbers have up to 18, so both spare and
        // missing digits occur.
        foreach (var cache in new[] { 1, 3, 5, 7, 12 })
        {
            var display = Display<HalvoCommaDigitController>(cache);
            if (hasSign)
            {
                display.SetSignSprite(pictures[11], pictures[12]);
                display.CreateSignImage();
            }
            for (var i = 0; i < 60; i++)
            {
                var padding = random.Next(5);
                var number = (long)Math.Pow(10, random.NextDouble() * 18) * (hasSign && random.Next(2) == 0 ? -1 : 1);
                // The power of ten above is at least 1 in size, so zero has to be mixed in
                // separately.
                if (random.Next(9) == 0) number = 0;
                display.SetZeroPadding(padding);
                display.number = number;
                var digits = Math.Abs(number).ToString("D" + Math.Max(1, padding), CultureInfo.InvariantCulture);
                // Works from right to left so that the positions still to come stay valid. Padding
                // zeros are grouped too: 7 padded to four places becomes 0007 and then 0,007.
                for (var comma = digits.Length - 3; comma > 0; comma -= 3) digits = digits.Insert(comma, ",");
                // With signs on, zero counts as positive and shows a plus.
                Assert.Equal((hasSign ? number < 0 ? "-" : "+" : "") + digits, Read(display.Object));
                // Several numbers in one frame are the hard case.
                if (random.Next(3) == 0) Frames(1);
            }
            display.Object.Destroy();
        }
    }

    [Fact]
    public void Display_is_as_wide_as_its_digits_and_squeezed_beyond_its_limit()
    {
        var display = Display<PreferredSizeDigitController>(1);
        var plan = LayoutPlan.Of(typeof(PreferredSizeDigitController));
        plan.Member("isPreferredSize")!.Set(display, true);
        display.number = 123;
        // Three digits of 30 and two gaps of 2 make 94.
        Assert.Equal((94, 94, 1), (display.preferredSize, display.Rect.Width, display.Rect.LocalScale.X));
        plan.Member("maxSize")!.Set(display, 47);
        display.FitSize();
        // Beyond the limit the width stays 94 and the scale shrinks instead: 47 / 94 = 0.5.
        Assert.Equal((94, 0.5f), (display.Rect.Width, display.Rect.LocalScale.X));
        display.number = -5;
        Assert.Equal(0, display.number);
    }

    [Fact]
    public void Numbers_in_the_world_use_their_sprites_again()
    {
        var place = new SceneObject("Number");
        var plan = LayoutPlan.Of(typeof(SpriteRendererNumber));
        var number = place.Add<SpriteRendererNumber>();
        place.Add<SpriteRendererHorizontalLayout>();
        plan.Member("numberSprites")!.Set(number, pictures.Take(10).ToArray());
        plan.Member("dotSprite")!.Set(number, pictures[13]);
        plan.Member("minusSprite")!.Set(number, pictures[12]);
        // Characters without a sprite are left out. 1.5e10f is written 1.5E+10, and neither E nor
        // plus has a picture yet, so 1.510 remains.
        foreach (var (value, expected) in new[] { (12.5f, "12.5"), (-3, "-3"), (1234, "1234"), (7, "7"), (1.5e10f, "1.510") })
        {
            number.number = value;
            Assert.Equal(expected, Read(place));
        }
        // The longest text has five characters, so five children prove that sprites are used again
        // from number to number.
        Assert.Equal(5, place.Children.Count);
        plan.Member("commaSprite")!.Set(number, pictures[10]);
        plan.Member("plusSprite")!.Set(number, pictures[11]);
        number.number = 1234.4f;
        Assert.Equal("+1,234", Read(place));
        // 30 wide each, the comma 10: 160 from the first middle to the last one.
        var places = Shown(place).Select(child => child.Placement.Position.X).ToList();
        // The six pictures are 160 wide together. Without half of the first and half of the last,
        // 130 lie between the outer middles, which is 0.65 to each side at 100 pixels a unit.
        Assert.Equal((-0.65f, 0.65f), (MathF.Round(places[0], 3), MathF.Round(places[^1], 3)));
    }

    [Fact]
    public void Fixed_places_hide_leading_zeros_and_stop_at_their_largest_number()
    {
        var place = Area("Gauge", 0, 0);
        var number = place.Add<BattleSimpleNumber>();
        var plan = LayoutPlan.Of(typeof(BattleSimpleNumber));
        // The children are made in the order of the array, highest place first, so Read gives the
        // digits as they are seen.
        var images = Enumerable.Range(0, 3).Select(_ => new SceneObject("place", place).Add<Image>()).ToArray();
        plan.Member("digitSprites")!.Set(number, pictures.Take(10).ToArray());
        plan.Member("digitImages")!.Set(number, images);
        number.UpdateValue();
        Assert.Equal("0", Read(place));
        // Three places hold at most 999, so 1000 stops there and -5 stops at 0. GetValue returns
        // the limited number, and 100 shows that only leading zeros are hidden.
        foreach (var (value, shown) in new[] { (42, 42), (1000, 999), (-5, 0), (100, 100) })
        {
            number.SetValue(value);
            Assert.Equal((shown.ToString(CultureInfo.InvariantCulture), shown), (Read(place), number.GetValue()));
        }
    }
}
