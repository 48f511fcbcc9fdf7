/*
 * Checks that scroll lists of equal-sized items show the right records at the right places while
 * they are scrolled, changed and snapped. Make builds a list 300 wide and high with items of 100
 * unless a test says otherwise, and Append gives it plain numbers as records. An Item keeps the
 * number it was last given, and Shown collects these, so the tests compare what is on screen with
 * what was put in. Where a test moves the content by hand, it steps a frame before looking.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Lists;

public sealed class FixedListTests : WidgetTest
{
    [Theory]
    [InlineData(ScrollListDirection.Vertical, ScrollListUpDown.Up)]
    [InlineData(ScrollListDirection.Horizontal, ScrollListUpDown.Down)]
    public void Few_items_show_many_records(ScrollListDirection direction, ScrollListUpDown upDown)
    {
        var list = Make<Plain>(direction, ("upDown", upDown), ("itemsPerSet", 3), ("itemMargin", new Vector2(10)), ("padding", new Vector2(5)));
        var isVertical = direction == ScrollListDirection.Vertical;
        list.Append(Enumerable.Range(0, 100));
        // 34 sets of 110, a margin and the padding.
        Assert.Equal(34 * 110 + 15, isVertical ? list.scrollRect.Content!.Height : list.scrollRect.Content!.Width);
        foreach (var scrolled in new[] { 0f, 500, 2000, 34 * 110 + 15 - 300 })
        {
            if (isVertical) list.scrollRect.Content!.Y = scrolled;
            else list.scrollRect.Content!.X = -scrolled;
            Frames(1);
            var shown = Shown(list);
            for (var record = 0; record < 100; record++)
            {
                /// <summary>
                /// Integer division finds the set first: record 7 is in set 2, so it starts at 15 +
                /// 2 * 110 = 235 when nothing is scrolled. A record that reaches into the 300 of
                /// the window must have an item.
                /// </summary>
                var lead = 15 + record / 3 * 110 - scrolled;
                if (lead + 100 > 0 && lead < 300) Assert.Contains(record, shown.Keys);
            }
            // Places are checked on the highest record shown. At the far end that is 99, the first
            // of set 33, so it lies 0 across and 15 + 33 * 110 = 3645 along, which is a negative Y
            // in a vertical list.
            var item = shown.MaxBy(entry => entry.Key);
            var across = item.Key % 3 * 110;
            Assert.Equal(isVertical ? new Vector2(across, -15 - item.Key / 3 * 110) : new Vector2(15 + item.Key / 3 * 110, -across), new Vector2(item.Value.Rect.LocalPosition.X, item.Value.Rect.LocalPosition.Y));
        }
        // Four sets of three are the most that can touch the window at once, so 12 items serve all
        // 100 records.
        Assert.Equal(12, list.scrollRect.Content!.Object.Children.Count);
    }

    [Fact]
    public void Records_come_and_go_in_the_middle()
    {
        var list = Make<Plain>(ScrollListDirection.Vertical);
        var near = 0;
        list.onReachingEnd.Add(() => near++);
        list.Append(Enumerable.Range(0, 7));
        list.InsertAt(1, [50, 51]);
        // Sorted by dataIndex, for a dictionary promises no order.
        Assert.Equal([0, 50, 51, 1], Shown(list).OrderBy(entry => entry.Value.dataIndex).Select(entry => entry.Key));
        Shown(list)[50].Remove();
        Assert.Equal([0, 51, 1, 2], Shown(list).OrderBy(entry => entry.Value.dataIndex).Select(entry => entry.Key));
        Frames(1);
        Assert.Equal(0, near);
        list.scrollRect.Content!.Y = 150;
        Frames(1);
        Assert.Equal(1, near);
        list.Object.Active = false;
        Assert.Equal((0, 0), (list.itemsCount, list.scrollRect.Content.Object.Children.Count));
    }

    [Fact]
    public void A_snapping_list_goes_on_by_itself_by_buttons_and_by_drags()
    {
        var (next, back) = (Area("next", 400, 0).Add<ButtonBase>(), Area("back", -400, 0).Add<ButtonBase>());
        var list = Make<Snapping>(ScrollListDirection.Horizontal, ("itemSize", new Vector2(300)), ("itemChangePeriod", 2f), ("itemChangeDuration", 0.2f), ("nextButton", next), ("backButton", back));
        list.Append(Enumerable.Range(0, 3));
        list.DisplayItem(0);
        Assert.False(back.Object.Active);
        Frames(30);
        Tap(next);
        // The index changes with the tap; the content needs the frames below to slide to -300.
        Assert.Equal(1, list.displayItemDataIndex);
        Frames(30);
        Assert.Equal(-300, list.scrollRect.Content!.X, 1);
        // The limit of 3 seconds leaves room for the period of 2. After the last record the next
        // turn leads back to 0.
        Wait(() => list.displayItemDataIndex == 2, 3);
        Assert.False(next.Object.Active);
        Wait(() => list.displayItemDataIndex == 0, 3);
        Frames(20);

        Down(list.Object);
        Move(list.Object, x: -40);
        Move(list.Object, x: -90);
        Assert.True(Buttons.isSuspend);
        Up(list.Object, x: -90);
        Assert.Equal((1, false), (list.displayItemDataIndex, Buttons.isSuspend));
        // Destroyed with the finger still down, the list must give the buttons back.
        Down(list.Object);
        Move(list.Object, x: -40);
        list.Object.Destroy();
        Frames(1);
        Assert.False(Buttons.isSuspend);
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so a record shown by two active items fails the test
    /// too.
    /// </summary>
    static Dictionary<int, Item> Shown(ScrollList<int> list) => list.Object.GetAllBelow<Item>(inactive: false).ToDictionary(item => item.Shown);

    T Make<T>(ScrollListDirection direction, params (string Name, object Value)[] settings) where T : ScrollList<int>, new() => SceneObject.Instantiate<T>(Template.Build("List", root =>
    {
        root.Rect.Size = new Vector2(300);
        root.Add<RaycastTarget2D>();
        var view = root.Add<ScrollView>();
        (view.Horizontal, view.Vertical) = (direction == ScrollListDirection.Horizontal, direction == ScrollListDirection.Vertical);
        view.Content = new SceneObject("Content", root).Rect;
        view.Content.AnchorMin = view.Content.AnchorMax = view.Content.Pivot = new Vector2(0, 1);
        view.Content.Size = new Vector2(300);
        var list = root.Add<T>();
        var item = Template.Build("Item", made =>
        {
            made.Add<Item>();
            made.Rect.AnchorMin = made.Rect.AnchorMax = made.Rect.Pivot = new Vector2(0, 1);
        });
        // A test's settings come after the common ones and the later value wins: the snapping list
        // ends with an itemSize of 300, not 100.
        foreach (var (name, value) in new (string, object)[] { ("itemSize", new Vector2(100)), ("direction", direction), ("scrollRect", view), ("itemPrefab", item) }.Concat(settings))
            LayoutPlan.Of(typeof(T)).Member(name)!.Set(list, value);
    }), Stage);

    sealed class Plain : ScrollList<int>;

    sealed class Snapping : SnapScrollList<int>;

    sealed class Item : ScrollListItem<int>
    {
        public int Shown { get; private set; }

        protected override void OnDidDataUpdated() => Shown = data;
    }
}
