/*
 * Stands for one sort order, fixed in the layout, and passes clicks on to the popup given in
 * Setup.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class SortCommonPopupSortOrderButton : BaseScript
{
    [Layout] public Sort.OrderType sortOrder { get; private set; } = Sort.OrderType.Asc;

    [Layout] GenericButton button = null!;

    SortCommonPopup? popup;

    public void Setup(SortCommonPopup popup, bool isSelected)
    {
        this.popup = popup;
        // Any order but Asc gets the descending label.
        button.text = sortOrder == Sort.OrderType.Asc ? "▲昇順" : "▼降順";
        SetSelected(isSelected);
    }

    public void SetSelected(bool isSelected) => button.SetHighlighted(isSelected);

    /// <summary>
    /// Does nothing until Setup has set the popup.
    /// </summary>
    [Layout] public void OnClickButton() => popup?.OnClickSortOrderButton(sortOrder);
}
