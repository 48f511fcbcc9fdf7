using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// A list on a scroll view that has only the cells which can be seen. The padding of the content's layout stands for all others.
/// </summary>
public partial class TableView : BaseScript
{
    readonly List<TableViewCellHolder> cellHolders = [];

    [Layout] Direction direction = Direction.Vertical;

    /// <summary>Begins at its end.</summary>
    [Layout] bool isReverse = false;

    [Layout] LayoutGroup? layoutGroup = null;

    /// <summary>How many cells wait at most; negative = no limit.</summary>
    [Layout] int maxReusableCells = -1;

    /// <summary>Where they wait.</summary>
    [Layout] SceneObject? poolTransform = null;

    ScrollView scrollRect = null!;
    TableViewCellHolder? firstVisibleCellHolder;
    TableViewCellHolder? lastVisibleCellHolder;
    float visibleLength;

    public enum Direction
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public ITableViewDataSource? dataSource { get; set; }

    protected ScrollView Scroll => scrollRect;

    bool IsVertical => direction == Direction.Vertical;

    int Count => dataSource!.NumberOfCellsInTableView(this);

    public void ReloadData()
    {
        if (dataSource == null) throw new InvalidOperationException("DataScource can not be null!");
        foreach (var holder in cellHolders) RemoveCell(holder);
        firstVisibleCellHolder = lastVisibleCellHolder = null;
        Measure();
        EditPadding(PaddingEdit.Start | PaddingEdit.Reset, 0);
        EditPadding(PaddingEdit.End | PaddingEdit.Reset, 0);
        var count = Count;
        if (cellHolders.Count > count) cellHolders.RemoveRange(0, cellHolders.Count - count);
        while (cellHolders.Count < count) cellHolders.Add(new TableViewCellHolder());
        if (isReverse) ReverseInsertCells();
        else InsertCells(0);
    }

    /// <summary>The cell at that index, or null while it cannot be seen.</summary>
    public TableViewCell? GetCellForIndex(int index)
    {
        if (index >= 0 && index < cellHolders.Count) return cellHolders[index].cell;
        Debug.LogError("Row index is out of range");
        return null;
    }

    public T? GetCellForIndex<T>(int index) where T : TableViewCell => GetCellForIndex(index) as T;

    public void NotifyVisibleCells(Action<TableViewCell> handler) => NotifyVisibleCells<TableViewCell>(handler);

    public void NotifyVisibleCells<T>(Action<T> handler) where T : TableViewCell
    {
        foreach (var holder in cellHolders)
            if (holder.cell is T cell) handler(cell);
    }

    /// <summary>The list is scrolled while it stands at its end.</summary>
    public virtual void OnReachedLastCell()
    {
    }

    public virtual void OnReachedFirstCell()
    {
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        scrollRect = Get<ScrollView>()!;
        scrollRect.OnValueChanged.Add((Vector2 _) => OnScrolled());
        if (poolTransform == null)
        {
            poolTransform = new SceneObject("ReusableCells", Object);
            _ = poolTransform.Rect;
        }
        if (layoutGroup != null) return;
        var content = scrollRect.Content!.Object;
        layoutGroup = IsVertical
            ? content.Get<ColumnLayout>() ?? Stretching(content.Add<ColumnLayout>())
            : content.Get<RowLayout>() ?? Stretching(content.Add<RowLayout>());
    }

    static T Stretching<T>(T group) where T : LineLayout
    {
        group.ControlWidth = group.ControlHeight = true;
        (group.ExpandWidth, group.ExpandHeight) = (group is ColumnLayout, group is RowLayout);
        return group;
    }

    /// <summary>Makes places for new data and gives their length; null if there are none.</summary>
    protected float? Grow(bool atEnd)
    {
        var (count, known) = (Count, cellHolders.Count);
        if (count <= known)
        {
            Debug.LogWarning("Cells are not increasing");
            return null;
        }
        for (var i = known; i < count; i++) cellHolders.Insert(atEnd ? cellHolders.Count : 0, new TableViewCellHolder());
        return atEnd ? LengthOf(known, count) : LengthOf(0, count - known);
    }

    /// <summary>Makes room for all cells and goes to where the list begins.</summary>
    void Measure()
    {
        visibleLength = IsVertical ? scrollRect.Rect.Height : scrollRect.Rect.Width;
        var length = MathF.Max(visibleLength, LengthOf(0, Count));
        if (IsVertical) scrollRect.Content!.Height = length;
        else scrollRect.Content!.Width = length;
        if (IsVertical) scrollRect.VerticalPosition = isReverse ? 0 : 1;
        lastPosition = Position;
    }

    float LengthOf(int from, int to)
    {
        var length = 0f;
        for (var i = from; i < to; i++) length += LengthAt(i);
        return length;
    }

    float LengthAt(int index) => dataSource!.LengthForCellInTableView(this, index);

    void InsertCells(int index)
    {
        var count = Count;
        if (index < 0 || index > count - 1) throw new InvalidOperationException("Cell Index is not existing");
        var (last, length) = (index, 0f);
        for (var i = index; i < count && length <= visibleLength; i++)
        {
            AddCell(i, atEnd: true);
            length += LengthAt(last = i);
        }
        (firstVisibleCellHolder, lastVisibleCellHolder) = (cellHolders[index], cellHolders[last]);
        EditPadding(PaddingEdit.Start | PaddingEdit.Reset, LengthOf(0, index));
        EditPadding(PaddingEdit.End | PaddingEdit.Reset, length < visibleLength ? visibleLength - length : LengthOf(last + 1, count));
    }

    void ReverseInsertCells()
    {
        var count = Count;
        var (first, length) = (count, 0f);
        for (var i = count - 1; i >= 0 && length <= visibleLength; i--)
        {
            AddCell(i, atEnd: false);
            length += LengthAt(first = i);
        }
        if (count > 0) (firstVisibleCellHolder, lastVisibleCellHolder) = (cellHolders[first], cellHolders[^1]);
        EditPadding(PaddingEdit.End | PaddingEdit.Reset, 0);
        EditPadding(PaddingEdit.Start | PaddingEdit.Reset, length < visibleLength ? visibleLength - length : LengthOf(0, first));
    }
}
