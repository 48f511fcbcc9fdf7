using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

public partial class TableView
{
    readonly Dictionary<string, Queue<TableViewCell>> reusableCellsPool = [];

    /// <summary>What <see cref="EditPadding"/> does, and at which side.</summary>
    [Flags]
    public enum PaddingEdit
    {
        Increase = 1,
        Decrease = 2,
        Reset = 4,
        Start = 8,
        End = 16,
    }

    /// <summary>A waiting cell with that identifier, or a new one.</summary>
    public T? PickUpCell<T>(T template, string reuseIndentifier, Action<T>? onCellCreated = null) where T : TableViewCell
    {
        if (reuseIndentifier != "")
        {
            if (!reusableCellsPool.TryGetValue(reuseIndentifier, out var queue)) reusableCellsPool[reuseIndentifier] = queue = new Queue<TableViewCell>();
            if (queue.Count > 0) return queue.Dequeue() as T;
        }
        var cell = SceneObject.Instantiate(template);
        cell.reuseIndentifier = reuseIndentifier;
        onCellCreated?.Invoke(cell);
        return cell;
    }

    public void EditPadding(PaddingEdit editMode, float value)
    {
        var padding = layoutGroup!.Padding;
        var isStart = editMode.HasFlag(PaddingEdit.Start);
        var present = IsVertical ? isStart ? padding.Top : padding.Bottom : isStart ? padding.Left : padding.Right;
        var side = editMode & (PaddingEdit.Start | PaddingEdit.End);
        int? edited = (editMode & ~side) switch
        {
            PaddingEdit.Increase => present + (int)value,
            PaddingEdit.Decrease => present - (int)value,
            PaddingEdit.Reset => (int)value,
            _ => null,
        };
        if (edited is not { } room || side is not (PaddingEdit.Start or PaddingEdit.End))
        {
            Debug.Assert(false, "PaddingEdit not be supported.");
            return;
        }
        layoutGroup.Padding = (IsVertical, isStart) switch
        {
            (true, true) => padding with { Top = room },
            (true, false) => padding with { Bottom = room },
            (false, true) => padding with { Left = room },
            _ => padding with { Right = room },
        };
    }

    void AddCell(int index, bool atEnd)
    {
        var cell = dataSource!.CellAtIndexInTableView(this, index);
        if (IsVertical) cell.height = LengthAt(index);
        else cell.width = LengthAt(index);
        cell.Object.SetParent(scrollRect.Content!.Object);
        if (atEnd) cell.Object.MoveToFront();
        else cell.Object.MoveToBack();
        cell.Rect.LocalScale = Vector3.One;
        cell.Object.Active = true;
        cellHolders[index].cell = cell;
    }

    void RemoveCell(TableViewCellHolder holder)
    {
        if (holder.cell is not { } cell) return;
        holder.cell = null;
        if (!cell.isReusable || maxReusableCells >= 0 && poolTransform!.Children.Count >= maxReusableCells)
        {
            cell.Object.Destroy();
            return;
        }
        if (!reusableCellsPool.TryGetValue(cell.reuseIndentifier, out var queue)) throw new InvalidOperationException("Queue is not existing.");
        queue.Enqueue(cell);
        cell.Object.SetParent(poolTransform!);
        cell.Object.Active = false;
        cell.Rect.LocalScale = Vector3.One;
    }
}
