/*
 * Checks that ClickFilter drops a press and release that come again almost at once at the same
 * place, and that it tells whether a click may be repeated. A case spells its events as words, +
 * for a press and - for a release, and Take turns one word into one call of Takes. The words of a
 * case go through one filter in order, because an answer depends on the events before it.
 */
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Platform;

public class ClickFilterTests
{
    [Theory]
    [InlineData("a short click that comes twice", "+0 -0 +1 -1", "+0 -0")]
    [InlineData("two clicks of a hasty hand", "+0 -5 +60 -65", "+0 -5 +60 -65")]
    [InlineData("a card and a square, read together after a long frame", "+0 -0 +0@90 -0@90", "+0 -0 +0@90 -0@90")]
    [InlineData("a held button that bounces", "+0 -400 +401 -402 +500 -600", "+0 -400 +500 -600")]
    public void Doubled_clicks_are_taken_once(string what, string told, string taken)
    {
        var filter = new ClickFilter();
        // Where is lazy: the filter sees the words when Join walks them below, and a second walk
        // would feed it the same events again.
        var left = told.Split(' ').Where(each => Take(filter, each, 1_000_000));
        Assert.True(taken == string.Join(' ', left), what);
    }

    [Theory]
    [InlineData("+20 -20", true)]
    [InlineData("+5 -20", false)]
    [InlineData("+5 -6", false)]
    [InlineData("+5 -6 +50", false)]
    public void Only_a_whole_click_of_this_frame_may_come_again(string told, bool expected)
    {
        var filter = new ClickFilter();
        foreach (var each in told.Split(' ')) Take(filter, each, 1);
        // With since at 10, "+20 -20" lies wholly inside the frame, while "+5 -20" was pressed
        // before it and does not count.
        Assert.Equal(expected, filter.MayRepeat(since: 10));
    }

    /// <summary>"+20@90" is a press at the time 20 and the place 90.</summary>
    static bool Take(ClickFilter filter, string told, ulong unit)
    {
        var parts = told[1..].Split('@');
        return filter.Takes(told[0] == '+', ulong.Parse(parts[0]) * unit, new Vector2(parts.Length > 1 ? float.Parse(parts[1]) : 0, 0));
    }
}
