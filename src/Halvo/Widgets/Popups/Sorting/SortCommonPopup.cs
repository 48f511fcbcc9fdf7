/*
 * Fills a popup with one button for each sort key and, if an order was given, the buttons for
 * ascending and descending. Open builds the popup and hands over the parameter, from which
 * InitWithParam takes the first selection, the grid and the popup's size. Clicks on the buttons
 * come back to this class, which stores the choice and moves the highlight. Nothing is reported
 * until the popup closes, when the handler in Open reads the selection from the content.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lets the player choose a key to sort by and, on wish, the order.</summary>
public sealed class SortCommonPopup : PopupCustomContentBase<GeneralPopup>
{
    const int _baseWidth = 966;
    const int _baseHeight = 163;
    const int _sortOrderShowHeight = 139;
    const int _sortOrderHideHeight = 30;

    readonly List<SortCommonPopupSortTypeButton> sortOrderTypeButtons = [];

    [Layout] SortCommonPopupSortTypeButton sortTypeButtonTemplate = null!;
    [Layout] GridLayout sortTypeButtonGrid = null!;
    [Layout] UiRect sortOrderRoot = null!;
    [Layout] SortCommonPopupSortOrderButton[] sortOrderButtons = [];
    [Layout] Vector2 twoItemsPerRowCellSize = new(268, 80);
    [Layout] Vector2 twoItemsPerRowSpacing = new(36, 0);
    [Layout] Vector2 threeItemsPerRowCellSize = new(230, 80);
    [Layout] Vector2 threeItemsPerRowSpacing = new(12, 0);

    SortOrderDisplayType sortOrderDisplayType;

    public enum DesignType
    {
        TwoItemsPerRow = 0,
        ThreeItemsPerRow = 1,
    }

    public enum SortOrderDisplayType
    {
        Display = 0,
        Hide = 1,
    }

    /// <summary>
    /// Holds the default key from InitWithParam on, then the one clicked last. It changes before OK
    /// is pressed, so it counts as chosen only once the popup was closed with OK.
    /// </summary>
    public ISortCommonPopupSortTypeData selectedSortTypeData { get; private set; } = null!;

    /// <summary>
    /// Stays null as long as the order buttons are hidden.
    /// </summary>
    public Sort.OrderType? selectedSortOrder { get; private set; }

    /// <summary>The parameter's handler is told only after OK.</summary>
    public static void Open(SortCommonPopupContentParam param)
    {
        var isOk = false;
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.CircleBlack);
        popup.SetTitle("ソート")
            .SetCustomContent(Assets.Load<SortCommonPopup>(Const.sortCommonPopupContentPath), param)
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => isOk = true)
            .OnClose(() =>
            {
                // The selection is read from the content made for this popup, not from the loaded
                // prefab. After a cancel, or without a handler, the choice is dropped.
                if (!isOk || param.onClickOkButton == null || popup.GetCustomContent() is not SortCommonPopup content) return;
                // Compares with what was chosen at the opening, keys by reference: going to
                // another key and back again counts as unchanged.
                var hasChanged = content.selectedSortTypeData != param.defaultSortTypeData || content.selectedSortOrder != param.defaultSortOrder;
                param.onClickOkButton(hasChanged, content.selectedSortTypeData, content.selectedSortOrder);
            })
            .Open();
    }

    public override void InitWithParam(object popupParam)
    {
        var param = (SortCommonPopupContentParam)popupParam;
        (selectedSortTypeData, selectedSortOrder) = (param.defaultSortTypeData, param.defaultSortOrder);
        // A null order hides the order row, and then only the key can differ at the end.
        sortOrderDisplayType = param.defaultSortOrder != null ? SortOrderDisplayType.Display : SortOrderDisplayType.Hide;
        var (cell, spacing, columns) = param.designType switch
        {
            DesignType.TwoItemsPerRow => (twoItemsPerRowCellSize, twoItemsPerRowSpacing, 2),
            DesignType.ThreeItemsPerRow => (threeItemsPerRowCellSize, threeItemsPerRowSpacing, 3),
            _ => throw new ArgumentException("Undefined DesignType"),
        };
        (sortTypeButtonGrid.CellSize, sortTypeButtonGrid.Spacing, sortTypeButtonGrid.Columns) = (cell, spacing, columns);
        foreach (var data in param.sortButtons)
        {
            var button = SceneObject.Instantiate(sortTypeButtonTemplate, sortTypeButtonGrid.Object);
            // The highlight goes by reference, so the default must be the very object in the list,
            // not an equal one.
            button.Setup(this, data, data == param.defaultSortTypeData, cell);
            sortOrderTypeButtons.Add(button);
        }
        var hasOrder = sortOrderDisplayType == SortOrderDisplayType.Display;
        sortOrderRoot.Object.Active = hasOrder;
        if (hasOrder)
            foreach (var button in sortOrderButtons) button.Setup(this, button.sortOrder == param.defaultSortOrder);
        // Division rounded up: 5 keys in 3 columns give 4 / 3 + 1 = 2 rows, 6 give 5 / 3 + 1 = 2,
        // and 7 give 3.
        var rows = (param.sortButtons.Count - 1) / columns + 1;
        // With cells 80 high, 2 rows and the order shown, the height is 160 + 163 + 139 = 462;
        // with the order hidden it is 160 + 163 + 30 = 353.
        popup.SetSize(new Vector2(_baseWidth, cell.Y * rows + _baseHeight + (hasOrder ? _sortOrderShowHeight : _sortOrderHideHeight)));
    }

    public void OnClickSortTypeButton(ISortCommonPopupSortTypeData selectedSortTypeData)
    {
        this.selectedSortTypeData = selectedSortTypeData;
        // Goes through all buttons, so that the one chosen before loses its highlight.
        foreach (var button in sortOrderTypeButtons) button.SetSelected(button.data == selectedSortTypeData);
    }

    public void OnClickSortOrderButton(Sort.OrderType selectedSortOrder)
    {
        // Keeps the order null when none was offered, as the caller's handler is given this value.
        if (sortOrderDisplayType == SortOrderDisplayType.Hide)
        {
            Debug.LogError("SortOrder非表示で、SortOrderボタンイベントが呼ばれました");
            return;
        }
        this.selectedSortOrder = selectedSortOrder;
        foreach (var button in sortOrderButtons) button.SetSelected(button.sortOrder == selectedSortOrder);
    }
}
