using System.Linq;
using Xunit;

namespace Engine.Tests.Platform;

public class ClickFilterTests
{
    [Theory]
    [InlineData("a short click that comes twice", "+0 -0 +1 -1", "+0 -0")]
    [InlineData("two clicks of a hasty hand", "+0 -5 +60 -65", "+0 -5 +60 -65")]
    [InlineData("a held button that bounces", "+0 -400 +401 -402 +500 -600", "+0 -400 +500 -600")]
    public void Doubled_clicks_are_taken_once(string what, string told, string taken)
    {
        var filter = new ClickFilter();
        var left = told.Split(' ').Where(each => filter.Takes(each[0] == '+', ulong.Parse(each[1..]) * 1_000_000));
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
        foreach (var each in told.Split(' ')) filter.Takes(each[0] == '+', ulong.Parse(each[1..]));
        Assert.Equal(expected, filter.MayRepeat(since: 10));
    }
}
