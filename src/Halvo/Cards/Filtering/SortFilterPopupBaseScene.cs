/*
 * Runs the frame of a sort and filter popup: its tabs, the reset button and closing. A derived
 * popup fills _filterAndSortData before StartScene, which shows the side seen last and opens the
 * popup. OK and cancel both end in Close, which records the choice in _isApply and folds the
 * popup; OnClose then acts on it.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A popup with a side for the order and one for the filters of a list. It changes <see cref="_filterAndSortData"/>, which a derived popup fills with a copy.</summary>
public abstract class SortFilterPopupBaseScene<T> : SceneRoot where T : FilterAndSortData
{
    const int _tabTopHeight = 76;
    const int _tabBottomHeight = 412;
    const int _tabHeight = 72;
    const int TabWidth = 240;

    [Layout] PopupController _popupController = null!;
    [Layout] ButtonBase _resetButton = null!;

    /// <summary>The ground above the open tab, and below it.</summary>
    [Layout] UiRect _tabBgTop = null!;

    [Layout] UiRect _tabBgBottom = null!;
    [Layout] List<SortAndFilterTabButton> _tabButtons = [];
    [Layout] Text _categoryName = null!;

    protected T _filterAndSortData = null!;
    bool isClosing;

    /// <summary>Closed with OK.</summary>
    protected bool _isApply { get; private set; }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // OnChangeCategory is virtual, so a tap reaches the override of the derived popup.
        foreach (var button in _tabButtons) button.Initialize(OnChangeCategory);
    }

    public override void StartScene()
    {
        base.StartScene();
        OnChangeCategory(_filterAndSortData.isLastChangedSort ? SortAndFilterTabButton.Category.Sort : SortAndFilterTabButton.Category.Filter);
        _isApply = isClosing = false;
        _popupController.OpenPopup();
    }

    public override bool TryClose()
    {
        OnCancel();
        // Reports success even when the popup is already folding and the cancel had no effect.
        return true;
    }

    [Layout] public void OnOk() => Close(isApply: true);

    [Layout] public void OnCancel() => Close(isApply: false);

    [Layout] public virtual void OnClickReset() { }

    protected virtual void OnChangeSort(object sortType, Sort.OrderType sortOrder) => _filterAndSortData.SetSort(sortType, sortOrder);

    protected virtual void OnChangeFilter(Filter filter) => _filterAndSortData.SetFilter(filter);

    protected virtual void OnChangeCategory(SortAndFilterTabButton.Category category)
    {
        // Sort gives 76 above and 412 below, Filter 148 and 340. The sum stays 488, so the gap for
        // the open tab moves down by one tab height.
        _tabBgTop.SizeDelta = new(TabWidth, _tabTopHeight + _tabHeight * (int)category);
        _tabBgBottom.SizeDelta = new(TabWidth, _tabBottomHeight - _tabHeight * (int)category);
        foreach (var button in _tabButtons) button.SetActive(category);
        var isSort = category == SortAndFilterTabButton.Category.Sort;
        _categoryName.Value = isSort ? "ソート" : "フィルタ";
        // Noted on the popup's own settings, so it lasts beyond the popup if those are handed
        // over.
        _filterAndSortData.isLastChangedSort = isSort;
        // Reset concerns the filters, so the sort side hides its button.
        _resetButton.Object.Active = !isSort;
    }

    /// <summary>It has folded: tells the list and removes the screen.</summary>
    protected virtual void OnClose() { }

    void Close(bool isApply)
    {
        // The first choice counts: a tap on OK while a cancelled popup folds can't turn it into an
        // apply.
        if (isClosing) return;
        (isClosing, _isApply) = (true, isApply);
        _popupController.ClosePopup(OnClose);
    }
}
