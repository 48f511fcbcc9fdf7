/*
 * Checks a scroll list whose rows differ in length and template: which rows stand in the window of
 * 350, which are told to show or clear, and where the content lies after records come and go. Make
 * builds the list, Records gives it rows of 100, and Scroll moves the content and steps one frame
 * so that the list can follow. A Row writes its changes to the shared log, which a test clears
 * before the step it examines. Expected numbers come from adding lengths: ten rows make 1000, so
 * the content can scroll from 0 to 650.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Lists;

public sealed class ResizableScrollListTests : WidgetTest
{
    const float Window = 350;

    /// <summary>
    /// Static because rows are made from a prototype and hold no reference to the test. It outlives
    /// a single test, so the constructor empties it.
    /// </summary>
    static readonly List<string> log = [];

    readonly SceneObject plain = Template.Build("Plain", MakeRow).Prototype;
    readonly SceneObject header = Template.Build("Header", MakeRow).Prototype;

    public ResizableScrollListTests() => log.Clear();

    [Theory]
    [InlineData(ResizableScrollListDirection.Vertical)]
    [InlineData(ResizableScrollListDirection.Horizon)]
    public void Rows_cover_the_window_wherever_it_stands(ResizableScrollListDirection direction)
    {
        var random = new Random(5);
        var list = Make(direction, ("itemMargin", 7f), ("firstMargin", 20f), ("lastMargin", 30f));
        var sizes = Enumerable.Range(0, 300).Select(_ => random.Next(20, 160)).ToList();
        list.Append(sizes.Select((size, i) => new Record(i % 9 == 0 ? header : plain, $"{i}", size)));
        var isVertical = direction == ResizableScrollListDirection.Vertical;
        var total = sizes.Sum() + 299 * 7 + 50;
        var content = list.scrollRect.Content!;
        Assert.Equal(total, isVertical ? content.Height : content.Width);
        for (var i = 0; i < 120; i++)
        {
            var part = random.NextSingle();
            if (isVertical) list.scrollRect.VerticalPosition = 1 - part;
            else list.scrollRect.HorizontalPosition = part;
            Frames(1);
            var start = part * (total - Window);
            var lead = 20f;
            var expected = new List<string>();
            // Walks the lengths from the first margin on and collects the rows that reach into the
            // window. Those that reach in by no more than 0.1 are not demanded, since rounding
            // could decide them either way.
            for (var n = 0; n < sizes.Count; lead += sizes[n++] + 7)
                if (lead + sizes[n] > start + 0.1f && lead < start + Window - 0.1f) expected.Add($"{n}");
            var rows = list.displayedItems;
            // The filter lets the list keep rows just outside the window; the next check limits
            // them to two.
            Assert.Equal(expected, rows.Select(row => row.data!.Name).Where(expected.Contains));
            Assert.True(rows.Count <= expected.Count + 2);
            // What a row shows is the record it was given, from its own template.
            Assert.All(rows, row => Assert.Equal((row.data!.Name, row.data.itemPrefab), (((Row)row).Shown, row.itemPrefab)));
        }
        Assert.True(content.Object.Children.Count < 40);
    }

    [Fact]
    public void Only_rows_that_come_or_go_are_told()
    {
        var list = Make();
        list.Append(Records(10));
        Assert.Equal("0 1 2 3", Shown(list));
        log.Clear();
        // At 49 the window ends at 399, still within row 3; at 60 it ends at 410 and row 4 comes
        // in. At 320 it spans 320 to 670, so rows 0 to 2 go, and they are cleared before 5 and 6
        // are shown.
        Scroll(list, 49);
        Assert.Empty(log);
        Scroll(list, 60);
        Assert.Equal(["show 4"], log);
        log.Clear();
        Scroll(list, 320);
        Assert.Equal(["clear 2", "clear 1", "clear 0", "show 5", "show 6"], log);
    }

    [Fact]
    public void Visible_rows_stay_in_place_when_others_come_in_above()
    {
        var list = Make();
        list.Append(Records(10));
        Scroll(list, 430);
        var place = Place(list, "5");
        // Record 5 starts at 500, so with 430 scrolled it stands 70 below the top. The two new
        // rows make its index 7 and push it to 600, so the wish for index 7 at offset 70 must
        // scroll to 530.
        list.InsertAtWithOffset(0, [new Record(plain, "a", 70), new Record(plain, "b", 30)], new(7, 0, 70, true));
        Assert.Equal(place, Place(list, "5"), 3);
        Frames(2);
        Assert.Equal(place, Place(list, "5"), 3);
        // Without a wish the content stays and its rows move.
        list.Prepend([new Record(plain, "c", 60)]);
        Assert.Equal(place - 60, Place(list, "5"), 3);
    }

    /// <summary>
    /// The content goes to the record's start plus anchor times length less offset, kept within 0
    /// and 650. Record 6 gives 600 + 50 - 175 = 475; record 0 would give -125 and stops at 0;
    /// record 9 would give 775 and stops at 650.
    /// </summary>
    [Theory]
    [InlineData(6, 0.5f, 175, 475)]
    [InlineData(0, 0.5f, 175, 0)]
    [InlineData(9, 0.5f, 175, 650)]
    [InlineData(4, 0, 0, 400)]
    public void Opens_with_a_chosen_record_at_its_place(int index, float anchor, float offset, float scrolled)
    {
        var list = Make();
        list.Append(Records(10), new(index, anchor, offset, true));
        Assert.Equal(scrolled, list.scrollRect.Content!.Y);
        Assert.Contains(list.displayedItems, row => row.dataIndex == index);
        list.ClearData();
        // Two rows of 100 don't fill the window, so there is nothing to scroll.
        list.Append(Records(2), new(1, anchor, offset, true));
        Assert.Equal(0, list.scrollRect.Content!.Y);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.SetContentPosition(2, 0, 0, true));
    }

    [Fact]
    public void Removed_records_leave_no_hole_and_no_stale_row()
    {
        var list = Make();
        list.Append(Records(12));
        Scroll(list, 310);
        Assert.Equal("3 4 5 6", Shown(list));
        log.Clear();
        // Records 9 and 10 lie below the window, so no row may be shown anew.
        list.RemoveAt(9, 2);
        Assert.DoesNotContain(log, entry => entry.StartsWith("show", StringComparison.Ordinal));
        list.RemoveAt(5, 1);
        Assert.Equal("3 4 6 7", Shown(list));
        // Seven records are left, 700 long, and the content stays at 310, so the window now begins
        // in the fourth of them, 6.
        list.RemoveAt(0, 2);
        Assert.Equal("6 7 8 11", Shown(list));
        Frames(2);
        Assert.Equal("6 7 8 11", Shown(list));
        list.RemoveAt(0, list.itemsData.Count);
        Frames(1);
        Assert.Equal("", Shown(list));
        list.Append(Records(2));
        Assert.Equal("0 1", Shown(list));
    }

    [Fact]
    public void Far_pulls_past_the_ends_are_told()
    {
        var list = Make();
        list.scrollRect.Movement = ScrollMovement.Unrestricted;
        list.Append(Records(10));
        var (starts, ends) = (0, 0);
        list.onReachingStart.Add(() => starts++);
        list.onReachingEnd.Add(() => ends++);
        // Exactly 200 past an end is not yet far enough; 201 is. Unrestricted movement lets the
        // content stay out there.
        foreach (var (scrolled, expected) in new[] { (-200f, (0, 0)), (-201, (1, 0)), (650 + 200, (1, 0)), (650 + 201, (1, 1)) })
        {
            Scroll(list, scrolled);
            Assert.Equal(expected, (starts, ends));
        }
    }

    [Fact]
    public void Rows_can_lie_in_the_order_of_their_records()
    {
        var list = Make(ResizableScrollListDirection.Vertical, ("shouldSortSiblingIndex", true));
        list.Append(Records(20));
        foreach (var scrolled in new[] { 900f, 250, 1300, 0 })
        {
            Scroll(list, scrolled);
            // The rows on show take the first places among the children, in order, even after
            // jumps back.
            Assert.Equal(Enumerable.Range(0, list.displayedItems.Count), list.displayedItems.Select(row => row.Object.SiblingIndex));
        }
    }

    static void MakeRow(SceneObject row)
    {
        row.Add<Row>();
        row.Rect.AnchorMin = row.Rect.AnchorMax = row.Rect.Pivot = new Vector2(0, 1);
    }

    IEnumerable<Record> Records(int count) => Enumerable.Range(0, count).Select(i => new Record(plain, $"{i}", 100));

    static string Shown(TestList list) => string.Join(' ', list.displayedItems.Select(row => ((Row)row).Shown));

    /// <summary>
    /// Y grows upwards, so a row 70 below the top of the window gives -70. Single throws if the
    /// record isn't on show.
    /// </summary>
    static float Place(TestList list, string name) => list.displayedItems.Single(row => row.data!.Name == name).Rect.AnchoredPosition.Y + list.scrollRect.Content!.Y;

    void Scroll(TestList list, float scrolled)
    {
        list.scrollRect.Content!.Y = scrolled;
        Frames(1);
    }

    TestList Make(ResizableScrollListDirection direction = ResizableScrollListDirection.Vertical, params (string Name, object Value)[] settings) =>
        SceneObject.Instantiate<TestList>(Template.Build("List", root =>
        {
            root.Rect.Size = new Vector2(Window);
            var view = root.Add<ScrollView>();
            (view.Horizontal, view.Vertical) = (direction == ResizableScrollListDirection.Horizon, direction == ResizableScrollListDirection.Vertical);
            view.Content = new SceneObject("Content", root).Rect;
            view.Content.Size = new Vector2(Window);
            var list = root.Add<TestList>();
            foreach (var (name, value) in settings.Append(("direction", direction)).Append(("scrollRect", view)))
                LayoutPlan.Of(typeof(TestList)).Member(name)!.Set(list, value);
        }), Stage);

    sealed record Record(SceneObject itemPrefab, string Name, float Length) : IResizableScrollListItemData;

    sealed class TestList : ResizableScrollList<Record>;

    sealed class Row : ResizableScrollListItem<Record>
    {
        public string? Shown { get; private set; }

        public override Vector2 OnUpdateSize() => new(data!.Length);

        protected internal override void OnDidUpdateData()
        {
            Shown = data!.Name;
            log.Add("show " + Shown);
        }

        protected override void OnWillClearData()
        {
            // Shown is null when nothing was shown since the last clear, so a repeated clear isn't
            // logged.
            if (Shown != null) log.Add("clear " + Shown);
            Shown = null;
        }
    }
}
