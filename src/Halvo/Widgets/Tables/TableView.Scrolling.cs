namespace Halvo;

public partial class TableView
{
    const float Tolerance = 0.01f;

    float lastPosition;

    /// <summary>How far the content's upper edge lies above that of the view.</summary>
    float Position
    {
        get
        {
            var (content, view) = (scrollRect.Content!, scrollRect.Viewport!);
            return IsVertical ? content.LocalPosition.Y + content.Area.Top - view.Area.Top : view.Area.X - content.LocalPosition.X - content.Area.X;
        }
    }

    protected void KeepPosition() => lastPosition = Position;

    void OnScrolled()
    {
        var (position, before) = (Position, lastPosition);
        lastPosition = position;
        if (!IsVertical || firstVisibleCellHolder == null || lastVisibleCellHolder == null || position == before) return;
        MoveWindow(position, down: position > before);
    }

    /// <summary>Cells that have left the view go, and those that come into it are added at the other side.</summary>
    void MoveWindow(float position, bool down)
    {
        var (first, last) = (cellHolders.IndexOf(firstVisibleCellHolder!), cellHolders.IndexOf(lastVisibleCellHolder!));
        // Measured from the upper edge of the content.
        float start = layoutGroup!.Padding.Top;
        var end = start + LengthOf(first, last + 1);
        bool hasReachedEnd;
        // A cell that ends with the view counts as passed, whatever the rounding.
        var (viewStart, viewEnd) = (position - Tolerance, position + visibleLength + Tolerance);
        if (down)
        {
            for (; first < last && start + LengthAt(first) < viewStart; first++)
            {
                start += LengthAt(first);
                Leave(first, PaddingEdit.Start);
            }
            hasReachedEnd = end <= viewEnd && last == cellHolders.Count - 1;
            for (; end <= viewEnd && last < cellHolders.Count - 1; end += LengthAt(last)) Enter(++last, PaddingEdit.End);
        }
        else
        {
            for (; last > first && end - LengthAt(last) > viewEnd; last--)
            {
                end -= LengthAt(last);
                Leave(last, PaddingEdit.End);
            }
            hasReachedEnd = start >= viewStart && first == 0;
            while (start >= viewStart && first > 0)
            {
                Enter(--first, PaddingEdit.Start);
                start -= LengthAt(first);
            }
        }
        (firstVisibleCellHolder, lastVisibleCellHolder) = (cellHolders[first], cellHolders[last]);
        // Whoever is told may put in new rows or begin anew at once.
        if (!hasReachedEnd) return;
        if (down) OnReachedLastCell();
        else OnReachedFirstCell();
    }

    void Leave(int index, PaddingEdit side)
    {
        RemoveCell(cellHolders[index]);
        EditPadding(side | PaddingEdit.Increase, LengthAt(index));
    }

    void Enter(int index, PaddingEdit side)
    {
        EditPadding(side | PaddingEdit.Decrease, LengthAt(index));
        AddCell(index, atEnd: side == PaddingEdit.End);
    }
}
