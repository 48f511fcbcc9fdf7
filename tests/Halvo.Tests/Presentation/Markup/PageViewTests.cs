/*
 * Shows pages in a real page view and checks their layout, the reuse of their parts and taps on
 * links. The constructor prepares the view and records each address that the browser is asked to
 * open. TapUnit turns the index of a character into a point on the screen and taps there, which
 * lets the tests aim at single characters.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Engine.Tests.Ui;
using Halvo.Tests.Widgets;
using Halvo.Xml;
using Xunit;

namespace Halvo.Tests.Presentation;

public sealed class PageViewTests : WidgetTest
{
    readonly XMLPageView view;
    readonly List<string> opened = [];

    public PageViewTests()
    {
        // Set before the view is made; where lines break, and so where the taps land, depends on
        // the font.
        Font.Main = TestFonts.Text;
        view = Make<XMLPageView>("Presentation/Page", -300, 200);
        Browser.Opened += opened.Add;
    }

    /// <summary>A link that begins at the end of one line and goes on in the next answers on both, and nothing beside it does.</summary>
    [Fact]
    public void A_link_is_tapped_on_every_line_that_it_touches()
    {
        // The link covers units 24 to 32. With 24 characters before it, only its beginning fits on
        // the first line, and the line count below makes sure of the break.
        var before = new string('あ', 24);
        view.Show($"<p><div>{before}<a link='https://example.com/a'>いいいいいいいいい</a>うう</div></p>");
        Frames(2);
        var text = view.Object.GetAllBelow<XMLAttributeText>().Single(text => text.Object.ActiveInHierarchy);
        Assert.Equal(2, text.LineCount);
        // The count is the running total: 23 and 33 lie just outside the link and add nothing, 24
        // and 32 are its first and last characters.
        foreach (var (unit, count) in new[] { (23, 0), (24, 1), (32, 2), (33, 2) })
        {
            TapUnit(text, unit);
            Assert.Equal(count, opened.Count);
        }
        Assert.All(opened, address => Assert.StartsWith("https://example.com/a", address));
    }

    [Fact]
    public void Parts_stand_below_each_other_and_are_used_again()
    {
        view.Show("<p><div>a</div><ul><li link='https://example.com/b'>b</li></ul><link><a>c</a><a>d</a></link></p>");
        Frames(2);
        var height = view.Rect.Height;
        // One text for the div, one for the list item and one for each of the two links.
        var texts = view.Object.GetAllBelow<XMLTextItem>();
        Assert.Equal(4, texts.Count);
        Assert.True(texts[0].Rect.Y > texts[1].Rect.Y);
        TapUnit(texts[1].text, 20);
        Assert.Single(opened);
        view.Show("<p><div>a</div></p>");
        Assert.True(view.Rect.Height < height);
        // Inactive ones are counted here, so the three texts that the short page does not need
        // were kept, and none was added.
        Assert.Equal(4, view.Object.GetAllBelow<XMLTextItem>(true).Count);
    }

    [Fact]
    public void SizeOfATextEndsWithIt()
    {
        // The order matters: the second page names no size and must not inherit the 40 from the
        // text it uses again.
        foreach (var (page, size) in new[] { ("<p><div font-size='40'>a</div></p>", 40), ("<p><div>a</div></p>", XMLTransfer.DEFAULT_FONT_SIZE) })
        {
            view.Show(page);
            Assert.Equal(size, view.Object.GetAllBelow<XMLAttributeText>().Single(text => text.Object.ActiveInHierarchy).Size);
        }
    }

    void TapUnit(Text text, int unit)
    {
        var (left, right) = (text.CaretAt(unit), text.CaretAt(unit + 1));
        // Aims at the middle of the character. If the next caret is not further right, as when it
        // begins another line, a point 5 beside the left edge is used.
        var x = right.X > left.X ? (left.X + right.X) / 2 : left.X + 5;
        var pixel = text.Rect.LocalToScreen(new Vector2(x, left.Y + left.Height / 2), text.Canvas!.EventCamera);
        Host.Pointer.Down(0, pixel.X, pixel.Y);
        Frames(2);
        Host.Pointer.Up(0, pixel.X, pixel.Y);
        Frames(1);
    }
}
