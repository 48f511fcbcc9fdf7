/*
 * Lets the player choose owned gear as material for _baseItem, switching between a resource panel
 * with slots and a list panel. Setup must come first, as the rest reads _baseItem. A tap in the
 * list passes the checks of OnClickItem, then SelectItem toggles the selection and refreshes the
 * forecast. The slots take over the selection only when the list is left through
 * OnClickSelectedResource. List rows are rebuilt again and again, while the selection outlives
 * them and numbers the new ones.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The piece on the anvil, and what goes into the fire for it.</summary>
public sealed partial class EquipItemEnhanceController : UserBattleItemDetail
{
    const int _selectableCount = 10;
    const float SlideSeconds = 0.3f;
    static readonly Vector2 _panelOutPosition = new(1000, 0);

    /// <summary>
    /// Rows for the gear that may be listed, before filter and sorting. The selection writes its
    /// numbers into these rows, so it is handed this list whenever it changes.
    /// </summary>
    readonly List<EquipItemListItemParam> _listDatas = [];
    readonly GearSelection selection = new(_selectableCount);

    [Layout] UiRect _resourcePanel = null!;
    [Layout] UiRect _listPanel = null!;
    [Layout] CanvasGroup _wideSmithy = null!;
    [Layout] CanvasGroup _narrowSmithy = null!;
    [Layout] List<EquipItemEnhanceSlot> _slots = [];
    [Layout] BattleItemGridList _enhanceList = null!;
    [Layout] SceneObject _noItemText = null!;
    [Layout] SceneObject _resetFilterButton = null!;
    [Layout] SceneObject _filteredIcon = null!;
    [Layout] SceneObject _listFooter = null!;
    [Layout] SceneObject _resourceFooter = null!;
    [Layout] GearAlert _alert = null!;
    [Layout] EquipEquipmentViewItem _narrowItem = null!;
    [Layout] List<CanvasGroup> _itemCanvasGroups = [];

    [Layout] List<GearLevelView> _levels = [];
    [Layout] List<PassiveEffectThumbnail> _passiveEffects = [];
    [Layout] List<Text> _passiveEffectLvUpDiff = [];
    [Layout] List<SceneObject> _passiveEffectOpen = [];
    [Layout] List<Text> _useCoins = [];
    [Layout] List<Text> _currentCoins = [];
    [Layout] ButtonBase _enhanceButton = null!;

    EquipItemFilterAndSortData? _filterAndSortData;

    /// <summary>
    /// Asked anew at each use, so the special order for newcomers ends as soon as a sorting is
    /// cached.
    /// </summary>
    static bool HasSorted => Sort.OrderType.Desc.HasBattleItemCache();

    UserBattleItemData _baseItem = null!;
    Mode _mode;

    public enum Mode
    {
        Resource = 0,
        List = 1,
    }

    /// <param name="owned">The piece to enhance.</param>
    /// <param name="equippedItem">Nothing is compared here.</param>
    public override void Setup(UserBattleItemData? owned, UserBattleItemData? equippedItem)
    {
        // Gains are told by the forecast.
        base.Setup(owned, owned);
        // Must be set before CreateList, which leaves this piece out, and before ShowForecast,
        // which reckons from it. A null piece is not accepted. The selection is not emptied here;
        // Refresh does that beforehand.
        _baseItem = owned!;
        SetCategory(_baseItem.battleItemData!.categoryType);
        _narrowItem.Setup(null, _baseItem);
        // The handlers are handed over once; later calls pass only the piece, and the slot keeps
        // them.
        foreach (var slot in _slots) slot.Setup(null, OnClickSlot, OnLongPressSlot, OnClickDetachSlot);
        for (var i = 0; i < _passiveEffects.Count; i++)
        {
            _passiveEffects[i].SetClickable(true);
            _passiveEffects[i].SetWidth(110);
            // Places of passive effects count from 1, the views from 0.
            _passiveEffects[i].SetData(_baseItem, i + 1);
        }
        CreateList();
        ChangeMode(Mode.Resource, 0);
        ShowForecast();
    }

    /// <summary>
    /// Slides one panel in and the other out, and fades the two smithy views against each other. A
    /// duration of 0 is used by Setup to take the first position without a visible slide.
    /// </summary>
    public void ChangeMode(Mode mode, float duration)
    {
        _mode = mode;
        var isList = mode == Mode.List;
        // Both panels must be active while they move. At the end only the one that belongs to
        // _mode stays active.
        _listPanel.Object.Active = _resourcePanel.Object.Active = true;
        if (isList)
        {
            // Rebuilt on each entry, so the rows follow the gear the player owns now.
            CreateList();
            UpdateList();
        }
        _listFooter.Active = isList;
        _resourceFooter.Active = !isList;
        var (resource, list) = isList ? (_panelOutPosition, Vector2.Zero) : (Vector2.Zero, _panelOutPosition);
        var sliding = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence()
            .Append(_resourcePanel.MoveTo(resource, duration).Ease(Ease.OutQuad)).Join(_listPanel.MoveTo(list, duration).Ease(Ease.OutQuad))
            .Join(_wideSmithy.FadeTo(isList ? 0 : 1, duration)).Join(_narrowSmithy.FadeTo(isList ? 1 : 0, duration))
            .OnEnd(() =>
            {
                (_resourcePanel.Object.Active, _listPanel.Object.Active) = (_mode == Mode.Resource, _mode == Mode.List);
                sliding.Dispose();
            });
    }

    /// <summary>
    /// Rebuilds the rows from the player's gear. The base piece is left out, so it cannot become
    /// its own material, and so are entries without master data.
    /// </summary>
    public void CreateList()
    {
        _listDatas.Clear();
        _listDatas.AddRange(MyUserData.Instance!.userBattleItems
            .Where(owned => owned?.battleItemData != null && owned.id != _baseItem.id)
            .Select(owned => new EquipItemListItemParam(owned, EquipItemListItem.Mode.Enhance, OnClickItem)));
        // New rows begin with number 0, so those already chosen must get their places back.
        selection.Number(_listDatas);
    }

    /// <summary>
    /// Filters and sorts the rows and shows them. It does not rebuild them: after a change of the
    /// gear CreateList has to run first.
    /// </summary>
    public void UpdateList()
    {
        _filterAndSortData ??= CreateSorting();
        // The reordering that follows is stable: sellable pieces move to the front, and within
        // both groups the order made here remains.
        var shown = _filterAndSortData.Apply(_listDatas);
        // What somebody wears cannot burn: who has not sorted anything sees the rest first.
        if (!HasSorted) shown = [.. shown.OrderByDescending(static row => row.userBattleItem!.IsSellable())];
        _filteredIcon.Active = _filterAndSortData.IsFiltered();
        _noItemText.Active = shown.Count == 0;
        // An empty list offers the reset only if a filter is set; with no gear at all it would not
        // help.
        _resetFilterButton.Active = shown.Count == 0 && _filteredIcon.Active;
        _enhanceList.Setup(shown);
    }

    /// <summary>What is least worth keeping comes first, unless the player has ever sorted his gear otherwise.</summary>
    static EquipItemFilterAndSortData CreateSorting()
    {
        var sorting = new EquipItemFilterAndSortData(EquipItemFilterAndSortData.SceneType.EquipItemList);
        if (!HasSorted) sorting.sortOrder = Sort.OrderType.Asc;
        return sorting;
    }

    /// <summary>
    /// Needs the settings that UpdateList creates on its first run.
    /// </summary>
    [Layout] public void OnClickSortButton() => EquipItemSortFilterPopupScene.Open(sceneManager, new(_filterAndSortData!, UpdateFilterAndSortData));

    public void UpdateFilterAndSortData(EquipItemFilterAndSortData settings)
    {
        _filterAndSortData = settings;
        UpdateList();
    }

    [Layout]
    public void OnClickResetFilter()
    {
        _filterAndSortData?.Reset();
        UpdateList();
    }

    /// <summary>The chosen pieces go into the fire.</summary>
    [Layout]
    public void OnClickSelectedResource()
    {
        // Slots beyond the selection get null and are emptied: with 3 pieces chosen, the slots
        // from index 3 on are cleared.
        for (var i = 0; i < _slots.Count; i++) _slots[i].Setup(selection.Items.ElementAtOrDefault(i));
        ChangeMode(Mode.Resource, SlideSeconds);
    }

    [Layout] public void OnClickBaseItem() => BattleItemDetailPopupScene.Open(sceneManager, new BattleItemDetailPopupScene.Param { userBattleItemData = _baseItem });

    /// <summary>Whether the press was for this panel and not for the screen.</summary>
    public bool OnClickBackButton()
    {
        // Going back from the list keeps the choice, just as the button for it does. From the
        // resource panel the choice is dropped, and false lets the scene leave.
        if (_mode == Mode.List)
        {
            OnClickSelectedResource();
            return true;
        }
        DeselectItems();
        return false;
    }

    public void DeselectItems()
    {
        selection.Clear(_listDatas);
        _alert.Hide();
    }

    /// <summary>
    /// Answers whether the cell flashes. A chosen piece can still be tapped to take it out once the
    /// forecast has reached the highest level; a further one is then turned down without an alert.
    /// If the limit is 50 and the chosen pieces already lead to 50, only removal works.
    /// </summary>
    bool OnClickItem(BattleItemListItemParam clicked)
    {
        if (clicked.userBattleItem is not { } gear) return false;
        if (!gear.IsSellable())
        {
            _alert.Show("このアイテムは素材に選択できません");
            return false;
        }
        // More would be burnt for nothing.
        if (!selection.Contains(gear) && GearForecast.CalcExp(_baseItem, selection.Items).afterLevel >= _baseItem.battleItemData!.GetMaxLevel()) return false;
        SelectItem(gear);
        return true;
    }

    void SelectItem(UserBattleItemData gear)
    {
        // A refused toggle leaves the selection as it was and explains the limit. After a
        // successful one the alert goes away, unless the selection is now full.
        if (!selection.Toggle(gear, _listDatas)) _alert.Show($"一度に選択できるアイテムは{_selectableCount.ToString(CultureInfo.InvariantCulture)}個までです");
        else if (!selection.IsFull) _alert.Hide();
        // Also redraws the list cells, which show the changed numbers.
        ShowForecast();
    }

    /// <summary>
    /// Filled or empty, a slot leads to the list; the piece itself does not matter.
    /// </summary>
    void OnClickSlot(UserBattleItemData? gear) => ChangeMode(Mode.List, SlideSeconds);

    void OnLongPressSlot(UserBattleItemData? gear)
    {
        if (gear != null) BattleItemDetailPopupScene.Open(sceneManager, new BattleItemDetailPopupScene.Param { userBattleItemData = gear });
    }

    void OnClickDetachSlot(UserBattleItemData? gear)
    {
        if (gear == null) return;
        // A piece in a slot is part of the selection, so toggling takes it out. The other slots do
        // not close the gap until the selection is next put into them.
        SelectItem(gear);
        foreach (var slot in _slots)
            if (slot.data?.id == gear.id) slot.Setup(null);
    }
}
