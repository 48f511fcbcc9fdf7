/*
 * Stands for one sort key in the grid; SortCommonPopup makes it from a template, and its clicks
 * hand the key back there.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class SortCommonPopupSortTypeButton : BaseScript
{
    [Layout] UiRect root = null!;
    [Layout] GenericButton button = null!;

    SortCommonPopup? popup;

    /// <summary>
    /// Kept as the same object that was in the list, because the popup finds the selected button by
    /// reference.
    /// </summary>
    public ISortCommonPopupSortTypeData? data { get; private set; }

    public void Setup(SortCommonPopup popup, ISortCommonPopupSortTypeData data, bool isSelected, Vector2 buttonSize)
    {
        (this.popup, this.data) = (popup, data);
        button.text = data.ToDisplayString();
        // The size is that of the grid's cell, which depends on the number of columns.
        root.Size = buttonSize;
        SetSelected(isSelected);
    }

    public void SetSelected(bool isSelected) => button.SetHighlighted(isSelected);

    [Layout]
    public void OnClickButton()
    {
        if (popup != null && data != null) popup.OnClickSortTypeButton(data);
    }
}
