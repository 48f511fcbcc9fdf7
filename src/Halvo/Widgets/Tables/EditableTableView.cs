using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>A table that may grow at both ends while it is shown. Buttons are quiet while it is dragged.</summary>
public class EditableTableView : TableView, IBeginDrag, IEndDrag
{
    ButtonManager? buttonManager;
    bool isReachingTop;
    bool isDraging;

    ButtonManager Buttons => buttonManager ??= Managers.Get<ButtonManager>();

    /// <summary>New data stand behind the last ones.</summary>
    public void AddedData()
    {
        if (Grow(atEnd: true) is not { } length) return;
        Scroll.Content!.OffsetMin -= new Vector2(0, length);
        EditPadding(PaddingEdit.End | PaddingEdit.Increase, length);
    }

    /// <summary>New data stand before the first ones. What is seen keeps its place.</summary>
    public void InsertedData()
    {
        if (Grow(atEnd: false) is not { } length) return;
        Scroll.Content!.OffsetMax += new Vector2(0, length);
        EditPadding(PaddingEdit.Start | PaddingEdit.Increase, length);
        Scroll.StopMovement();
        KeepPosition();
    }

    public override void OnReachedLastCell() => (dataSource as IEditableTableViewReachedLastCell)?.OnReachedLastCell();

    public override void OnReachedFirstCell()
    {
        if (isDraging) isReachingTop = true;
        else (dataSource as IEditableTableViewReachedFirstCell)?.OnReachedFirstCell();
    }

    public virtual void OnBeginDrag(Pointer pointer)
    {
        Buttons.Suspend();
        isDraging = true;
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        Buttons.Resume();
        isDraging = false;
        if (!isReachingTop) return;
        isReachingTop = false;
        OnReachedFirstCell();
    }
}
