/*
 * Builds the gear list and keeps it in step with the player's data, the filter, the mode and the
 * choice for a sale. CreateList makes a param for each owned piece; UpdateList filters, sorts and
 * pads them for the grid; Reload does both in that order. The cells read these same params, so a
 * new mode or number shows only after UpdateContent. OnClickItem takes the taps and, by mode,
 * opens the detail popup or marks the piece.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Looks through the gear, and sells what is no longer needed.</summary>
public sealed partial class EquipItemListController : MyPageBackController
{
    const int SelectableCount = 20;
    const int PerLine = 8;
    const int LeastShelves = 4;
    const double DropStep = 0.04;

    /// <summary>
    /// Holds the pieces before filtering, so this list and not the grid gives the owned count.
    /// </summary>
    readonly List<EquipItemListItemParam> _listDatas = [];
    readonly GearSelection selection = new(SelectableCount);

    [Layout] BattleItemGridList _equipItemList = null!;
    [Layout] SceneObject _noItemText = null!;
    [Layout] SceneObject _resetFilterButton = null!;
    [Layout] SceneObject _filteredIcon = null!;
    [Layout] Text _displayAmount = null!;
    [Layout] Text _havingAmount = null!;
    [Layout] SceneObject _listFooter = null!;
    [Layout] ShowHideTween _multiSellPanel = null!;
    [Layout] ButtonBase _multiSellExecutionButton = null!;
    [Layout] Text _sellPrice = null!;
    [Layout] Text _coin = null!;
    [Layout] Image _coins = null!;
    [Layout] List<Sprite> _piles = [];
    [Layout] CanvasGroup _saleRoom = null!;
    [Layout] GearAlert _alert = null!;

    /// <summary>
    /// Made by the first UpdateList and kept, so the filter outlasts a Reload. OnClickSortButton
    /// relies on it being there.
    /// </summary>
    EquipItemFilterAndSortData? _filterAndSortData;

    public EquipItemListItem.Mode mode { get; private set; } = EquipItemListItem.Mode.ItemList;

    public void Setup(Action onComplete)
    {
        // The mode comes first because CreateList copies it into each new param.
        SetMode(EquipItemListItem.Mode.ItemList);
        Reload();
        var row = 0;
        // Each line starts 0.04 seconds after the one before: 0, 0.04, 0.08 and so on.
        foreach (var shelf in _equipItemList.displayedItems.OfType<EquipBattleItemGridListItem>()) shelf.Drop(DropStep * row++);
        onComplete();
    }

    /// <summary>The player's gear has changed.</summary>
    public void Reload()
    {
        CreateList();
        UpdateList();
    }

    public void CreateList()
    {
        _listDatas.Clear();
        _listDatas.AddRange(MyUserData.Instance!.userBattleItems.Where(static owned => owned?.battleItemData != null).Select(owned => new EquipItemListItemParam(owned, mode, OnClickItem)));
        // The params are new and carry no numbers yet; the selection finds its pieces again by id.
        selection.Number(_listDatas);
    }

    public void UpdateList()
    {
        _filterAndSortData ??= new EquipItemFilterAndSortData(EquipItemFilterAndSortData.SceneType.EquipItemList);
        var shown = _filterAndSortData.Apply(_listDatas);
        var isFiltered = _filterAndSortData.IsFiltered();
        _havingAmount.Value = _listDatas.Count.ToString(CultureInfo.InvariantCulture);
        // The counts are read before the padding below, or empty places would pass for gear.
        _displayAmount.Value = shown.Count.ToString(CultureInfo.InvariantCulture);
        _displayAmount.Color = isFiltered ? Const.HalvoAlert : HouseColours.Yellow;
        _filteredIcon.Active = isFiltered;
        _noItemText.Active = shown.Count == 0;
        _resetFilterButton.Active = shown.Count == 0 && isFiltered;
        // Rounded up to whole lines: 33 pieces need 5 lines, so 7 empty places are added. No
        // pieces still give 4 lines with 32 empty places.
        var shelves = Math.Max(LeastShelves, (shown.Count + PerLine - 1) / PerLine);
        while (shown.Count < shelves * PerLine) shown.Add(new EquipItemListItemParam(null, mode, static _ => false));
        _equipItemList.Setup(shown);
    }

    public void SetMode(EquipItemListItem.Mode mode)
    {
        this.mode = mode;
        // Both loops are needed: the empty places are only in the grid, and the pieces that the
        // filter hides are only in _listDatas.
        foreach (var row in _equipItemList.itemsData.SelectMany(static line => line.data.items).Cast<EquipItemListItemParam>()) row.mode = mode;
        foreach (var row in _listDatas) row.mode = mode;
        _equipItemList.UpdateContent();
        ShowRoom();
    }

    [Layout] public void OnClickSortButton() => EquipItemSortFilterPopupScene.Open(sceneManager, new(_filterAndSortData!, UpdateFilterAndSortData));

    public void UpdateFilterAndSortData(EquipItemFilterAndSortData settings)
    {
        _filterAndSortData = settings;
        // Done before the list changes, so that no piece hidden by the new filter stays marked for
        // sale.
        DeselectItems();
        UpdateList();
    }

    [Layout]
    public void OnClickResetFilter()
    {
        _filterAndSortData?.Reset();
        DeselectItems();
        UpdateList();
    }

    [Layout] public void OnClickSkillList() => sceneManager.ChangeScene<UsualItemListScene>();

    public void OnPopupClickSell(UserBattleItemData? gear)
    {
        sceneManager.GetActiveScene<BattleItemDetailPopupScene>()?.Close();
        if (gear != null) EquipItemSellPopupWindow.Open(sceneManager, this, [gear]);
    }

    /// <summary>The list is read again when the enhancing screen closes.</summary>
    public void OnPopupClickEnhance(UserBattleItemData? gear) => BattleItemDetailPopupScene.OnPopupClickEnhance(gear);

    /// <summary>
    /// The answer decides whether the cell flashes: false for an empty place, a refused piece or a
    /// popup that is already open.
    /// </summary>
    bool OnClickItem(BattleItemListItemParam clicked)
    {
        if (clicked.userBattleItem is not { } gear) return false;
        if (mode != EquipItemListItem.Mode.ItemList) return OnSelectItem(gear);
        if (sceneManager.GetActiveScene<BattleItemDetailPopupScene>() != null) return false;
        var detail = new BattleItemDetailPopupScene.Param { userBattleItemData = gear };
        detail.SetupSellButton(gear, OnPopupClickSell);
        detail.SetupEnhanceButton(gear, OnPopupClickEnhance);
        BattleItemDetailPopupScene.Open(sceneManager, detail);
        return true;
    }
}
