using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class TableViewTests : WidgetTest, IEditableTableViewReachedFirstCell, IEditableTableViewReachedLastCell
{
    readonly List<float> lengths = [];
    readonly TableViewCell template = new SceneObject("Cell").Add<TableViewCell>();
    int firstReached, lastReached;
    Action? onFirstReached;

    public TableViewCell CellAtIndexInTableView(TableView tableView, int index) => tableView.PickUpCell(template, "row")!;

    public int NumberOfCellsInTableView(TableView tableView) => lengths.Count;

    public float LengthForCellInTableView(TableView tableView, int index) => lengths[index];

    void IEditableTableViewReachedFirstCell.OnReachedFirstCell()
    {
        firstReached++;
        onFirstReached?.Invoke();
    }

    void IEditableTableViewReachedLastCell.OnReachedLastCell() => lastReached++;

    EditableTableView Table(bool isReverse = false, int maxReusable = -1)
    {
        var table = SceneObject.Instantiate<EditableTableView>(Template.Build("Table", root =>
        {
            root.Rect.Size = new(300, 350);
            root.Add<RaycastTarget2D>();
            var view = root.Add<ScrollView>();
            view.Movement = ScrollMovement.Clamped;
            var content = new SceneObject("Content", root).Rect;
            content.Stretch();
            (content.AnchorMin, content.Pivot) = (new(0, 1), new(0.5f, 1));
            view.Content = content;
            var made = root.Add<EditableTableView>();
            LayoutPlan.Of(typeof(EditableTableView)).Member("isReverse")!.Set(made, isReverse);
            LayoutPlan.Of(typeof(EditableTableView)).Member("maxReusableCells")!.Set(made, maxReusable);
        }), Stage);
        table.dataSource = this;
        table.ReloadData();
        return table;
    }

    /// <summary>Padding, the cells that are there, padding.</summary>
    string State(TableView table)
    {
        var padding = table.Object.GetBelow<ColumnLayout>()!.Padding;
        var there = Enumerable.Range(0, lengths.Count).Where(i => table.GetCellForIndex(i) != null).ToList();
        return $"{padding.Top} {there.FirstOrDefault(-1)}-{there.LastOrDefault(-1)} {padding.Bottom}";
    }

    [Theory]
    [InlineData(10, false, "0 0-3 600")]
    [InlineData(10, true, "600 6-9 0")]
    [InlineData(2, false, "0 0-1 150")]
    [InlineData(2, true, "150 0-1 0")]
    [InlineData(0, true, "350 -1--1 0")]
    public void Only_what_can_be_seen_is_made(int count, bool isReverse, string expected)
    {
        lengths.AddRange(Enumerable.Repeat(100f, count));
        Assert.Equal(expected, State(Table(isReverse)));
    }

    [Fact]
    public void Window_follows_the_scrolling_and_uses_its_cells_again()
    {
        var random = new Random(3);
        for (var i = 0; i < 60; i++) lengths.Add(random.Next(20, 140));
        var table = Table();
        var view = table.Get<ScrollView>()!;
        for (var i = 0; i < 150; i++)
        {
            view.VerticalPosition = random.NextSingle();
            Frames(1);
            var top = view.Content!.Y;
            var there = Enumerable.Range(0, lengths.Count).Where(n => table.GetCellForIndex(n) != null).ToList();
            var (start, end) = (lengths.Take(there[0]).Sum(), lengths.Take(there[^1] + 1).Sum());
            Assert.True(start <= top + 0.01f && end >= top + 350 - 0.01f, $"{start} to {end} does not cover {top}");
            Assert.Equal(there[^1] - there[0] + 1, there.Count);
            var padding = table.Object.GetBelow<ColumnLayout>()!.Padding;
            Assert.Equal((start, lengths.Sum() - end), (padding.Top, padding.Bottom));
        }
        Assert.True(World.FindInMemory<TableViewCell>().Count() < 60);
    }

    [Fact]
    public void Rows_that_come_in_front_leave_the_others_in_place()
    {
        lengths.AddRange(Enumerable.Repeat(100f, 10));
        var table = Table();
        var view = table.Get<ScrollView>()!;
        view.VerticalPosition = 0.5f;
        Frames(1);
        var cell = table.GetCellForIndex(4)!;
        var place = cell.Rect.Position.Y;
        lengths.InsertRange(0, [50, 70]);
        table.InsertedData();
        Frames(1);
        Assert.Same(cell, table.GetCellForIndex(6));
        Assert.Equal(place, cell.Rect.Position.Y, 3);

        foreach (var position in new[] { 0.05f, 0 })
        {
            view.VerticalPosition = position;
            Frames(1);
        }
        Assert.True(lastReached > 0);
        lengths.Add(100);
        table.AddedData();
        Assert.Null(table.GetCellForIndex(12));
        view.VerticalPosition = 0;
        Frames(1);
        Assert.NotNull(table.GetCellForIndex(12));
    }

    [Fact]
    public void Rows_may_come_in_front_as_soon_as_the_start_is_reached()
    {
        lengths.AddRange(Enumerable.Repeat(100f, 10));
        var table = Table();
        var view = table.Get<ScrollView>()!;
        view.VerticalPosition = 0.95f;
        Frames(1);
        onFirstReached = () =>
        {
            onFirstReached = null;
            lengths.InsertRange(0, Enumerable.Repeat(100f, 10));
            table.InsertedData();
        };
        view.VerticalPosition = 1;
        Frames(1);
        Assert.Equal("1000 10-13 600", State(table));
        view.VerticalPosition = 0.5f;
        Frames(1);
        Assert.NotNull(table.GetCellForIndex(9));
        view.VerticalPosition = 1;
        Frames(1);
        Assert.NotNull(table.GetCellForIndex(0));
    }

    [Fact]
    public void Start_that_is_reached_in_a_drag_is_told_at_its_end()
    {
        lengths.AddRange(Enumerable.Repeat(100f, 10));
        var table = Table();
        table.Get<ScrollView>()!.VerticalPosition = 0.9f;
        Frames(1);
        Down(table.Object);
        Move(table.Object, y: -40);
        Move(table.Object, y: -160);
        Frames(2);
        Assert.Equal((0, true), (firstReached, Buttons.isSuspend));
        Up(table.Object, y: -160);
        Frames(1);
        Assert.Equal((1, false), (firstReached, Buttons.isSuspend));
    }
}
