using System.Linq;
using Xunit;

namespace Engine.Tests.Drawing;

public class PictureRoomTests
{
    const int Now = 1000;

    /// <summary>Of sixteen such pictures the device is just full, and crowded from the 25th on. All others are in sight.</summary>
    /// <param name="unseen">For how many frames the first ones were not drawn.</param>
    /// <param name="leaving">Which one has to go; -1 for nobody.</param>
    [Theory]
    [InlineData("there is room", 16, 1, new[] { 500 }, -1)]
    [InlineData("everybody is in sight", 17, 1, new[] { 60 }, -1)]
    [InlineData("one is out of sight", 17, 1, new[] { 0, 61 }, 1)]
    [InlineData("the one that has not been seen for the longest time", 17, 1, new[] { 70, 90, 80 }, 1)]
    [InlineData("a screen opens, and its predecessor has just left", 25, 1, new[] { 11 }, 0)]
    [InlineData("even then what is in sight stays", 25, 1, new[] { 10 }, -1)]
    [InlineData("a window twice as sharp needs more", 32, 2, new[] { 500 }, -1)]
    [InlineData("but not everything", 33, 2, new[] { 500 }, 0)]
    public void Whoever_was_not_seen_for_the_longest_time_leaves(string why, int count, float sharpness, int[] unseen, int leaving)
    {
        var room = new PictureRoom { Sharpness = sharpness };
        var pages = Enumerable.Range(0, count).Select(i => new TexturePage(1024, 1024) { LastFrame = Now - unseen.ElementAtOrDefault(i) }).ToList();
        pages.ForEach(room.Add);
        Assert.True(room.FindLeaving(Now) == pages.ElementAtOrDefault(leaving), why);
    }

    [Fact]
    public void What_was_drawn_into_stays_and_what_has_left_counts_no_more()
    {
        var room = new PictureRoom();
        var pages = Enumerable.Range(0, 18).Select(_ => new TexturePage(1024, 1024)).ToList();
        pages[0].Framebuffer = 1;
        pages.ForEach(room.Add);
        Assert.Equal(pages[1], room.FindLeaving(Now));
        room.Remove(pages[1]);
        Assert.Equal(pages[2], room.FindLeaving(Now));
        room.Remove(pages[2]);
        Assert.Null(room.FindLeaving(Now));
    }
}
