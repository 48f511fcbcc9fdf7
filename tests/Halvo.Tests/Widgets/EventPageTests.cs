/*
 * Checks page blocks that switch a target object by a value, by the clock or by a list of periods,
 * and one that plays clips in a row. Each test builds its block with fields set by name, lets
 * ReplaceSource fill in the placeholders, then runs the block and reads the target's state. xUnit
 * makes a new instance for each case, so cases do not share a target, while the loops inside one
 * test do.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Engine;
using Halvo.EventPage;
using Xunit;

namespace Halvo.Tests.Widgets;

/// <summary>The blocks of delivered pages that decide what is shown.</summary>
public sealed class EventPageTests : WidgetTest
{
    readonly SceneObject target = new("Target");

    /// <summary>
    /// Field names are strings looked up at run time, so renaming a field of a block breaks these
    /// tests without a compiler error.
    /// </summary>
    T Block<T>(params (string Field, object Value)[] fields) where T : PageContentsComponent, new()
    {
        var block = new SceneObject("Block").Add<T>();
        foreach (var (field, value) in fields) LayoutPlan.Of(typeof(T)).Member(field)!.Set(block, value);
        return block;
    }

    static string Fill(string text) => text.Replace("{n}", "5", StringComparison.Ordinal);

    /// <summary>
    /// Fill makes the value 5. Bounds include their own number (5 to 5 shows), and a bound that is
    /// empty or cannot be parsed, such as abc, does not count.
    /// </summary>
    [Theory]
    [InlineData("5", "", "5", true)]
    [InlineData("", "4", "", false)]
    [InlineData("6", "", "", false)]
    [InlineData("", "", "4", false)]
    [InlineData("abc", "", "", true)]
    [InlineData("", "", "", true)]
    public void Value_shows_its_target_within_its_bounds(string least, string equal, string most, bool expected)
    {
        // Starting from the opposite state proves that the block itself sets the result.
        target.Active = !expected;
        Block<ValueSwitch>(("val", "{n}"), ("notLessThanVal", least), ("equalVal", equal), ("orUnderVal", most), ("target", target)).ReplaceSource(Fill);
        Assert.Equal(expected, target.Active);
    }

    [Fact]
    public void Value_that_is_no_number_changes_nothing()
    {
        Block<ValueSwitch>(("val", "many"), ("equalVal", "1"), ("target", target)).ReplaceSource(Fill);
        Assert.True(target.Active);
        Assert.Contains("_valのパースに失敗しました", Assert.Single(Errors), StringComparison.Ordinal);
        Errors.Clear();
    }

    /// <summary>
    /// One letter for each moment: X while the target's state equals isInActive. The start belongs
    /// to the period and the end does not, so 01-10 12:00 gives X and 01-20 12:00 a dash. With both
    /// ends empty the period is never open.
    /// </summary>
    [Theory]
    [InlineData("2024-01-10 12:00", "2024-01-20 12:00", "-XXX--")]
    [InlineData("2024-01-10 12:00", "", "-XXXXX")]
    [InlineData("", "2024-01-20 12:00", "XXXX--")]
    [InlineData("", "", "------")]
    public void Clock_decides_while_the_page_is_open(string start, string end, string expected)
    {
        var now = default(DateTime);
        foreach (var isInActive in new[] { true, false })
        {
            var block = Block<DateTimeSwitch>(("startAt", start), ("endAt", end), ("target", target), ("isInActive", isInActive));
            block.ReplaceSource(Fill);
            // The lambda reads the local at each call, so a new value of now moves the block's
            // clock.
            block.Setup(() => now);
            var seen = "";
            foreach (var moment in new[] { "01-10 11:59", "01-10 12:00", "01-15 00:00", "01-20 11:59", "01-20 12:00", "02-01 00:00" })
            {
                now = DateTime.Parse("2024-" + moment, CultureInfo.InvariantCulture);
                Frames(1);
                seen += target.Active == isInActive ? "X" : "-";
            }
            Assert.Equal(expected, seen);
            // Both blocks steer the same target, so the first must go before the second is tried.
            block.Object.Destroy();
        }
    }

    [Fact]
    public void Moment_of_the_page_is_looked_up_in_all_its_periods()
    {
        TermsSwitch.Term Term(string begin, string end) => new() { beginDateTimeString = begin, endDateTimeString = end };
        // 2024-01-15 lies between the two dated periods. Its false also shows that a term with two
        // empty ends matches nothing.
        foreach (var (moment, expected) in new[] { ("2024-01-05", true), ("2024-01-15", false), ("2024-02-05", true) })
        {
            var block = Block<TermsSwitch>(("comparedDateTimeStrng", moment), ("target", target),
                ("termsList", new List<TermsSwitch.Term> { Term("", ""), Term("2024-01-01", "2024-01-10"), Term("2024-02-01", "") }));
            block.ReplaceSource(Fill);
            block.Switch();
            Assert.Equal(expected, target.Active);
        }
        var broken = Block<TermsSwitch>(("comparedDateTimeStrng", ""), ("target", target));
        broken.ReplaceSource(Fill);
        broken.Switch();
        Assert.False(broken.Object.Active);
        Errors.Clear();
    }

    [Fact]
    public void Clips_follow_one_another_whenever_the_block_is_enabled()
    {
        Clip Make(string name, bool loops) => new(name, 0.2f, loops, [], []);
        var player = new SceneObject("Player").Add<ClipPlayer>();
        var block = Block<AnimationClipSupporter>(("animation", player), ("nonLoopAnimationClipList", new List<Clip> { Make("a", false), Make("b", false) }), ("loopAnimatoinClip", Make("c", true)));
        // Disabled first, so that each run begins with a real change to enabled.
        block.Enabled = false;
        block.didSetup = true;
        for (var run = 0; run < 2; run++)
        {
            block.Enabled = true;
            var played = "";
            for (var i = 0; i < 30; i++)
            {
                Frames(1);
                // A name is added only when it differs from the last, so abc also proves that the
                // loop of c does not lead back to a.
                if (!played.EndsWith(player.Clip!.Name, StringComparison.Ordinal)) played += player.Clip.Name;
            }
            Assert.Equal("abc", played);
            block.Enabled = false;
            Assert.Equal("a", player.Clip!.Name);
        }
    }
}
