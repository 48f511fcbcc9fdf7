/*
 * Shows one Filter as check boxes and writes each tap straight into that Filter, then reports it.
 * Initialize builds the boxes and has to run before Reset or a tap on "all". The "all" box and the
 * cells exclude each other: OnChangeCheckBox switches "all" as cells are chosen or dropped, and
 * ClearCells empties the cells when "all" is wanted.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>A filter as boxes: one for "all", one for each cell.</summary>
public sealed class FilterGroup : BaseScript, IUiComponent
{
    const float LabelMargin = 26;

    [Layout] CheckBox _filterCellCheckboxPrefab = null!;

    /// <summary>Its tap comes to <see cref="OnClickAllCheck"/> before the box has changed.</summary>
    [Layout] public CheckBox allCheck { get; private set; } = null!;

    [Layout] public UiRect checkBoxRoot { get; private set; } = null!;

    [Layout] GridLayout _gridLayout = null!;

    /// <summary>For the cells, in their order; they may have none.</summary>
    [Layout] List<Sprite> pictures = [];

    OnChangeValue? _onChengeValue;
    Filter _filter = null!;
    CheckBoxGroup? _checkBoxGroup;

    public delegate void OnChangeValue(Filter filter);

    public void Initialize(Filter filter, OnChangeValue? onChengeValue)
    {
        (_filter, _onChengeValue) = (filter, onChengeValue);
        foreach (var cell in filter.cells)
        {
            var box = SceneObject.Instantiate(_filterCellCheckboxPrefab, checkBoxRoot.Object);
            box.text!.Value = cell.label;
            box.text.SetMaxLength(_gridLayout.CellSize.X - LabelMargin);
            box.isChecked = cell.value;
            // Cells without a sprite, or boxes without a picture, keep what the prefab shows.
            if (box.picture is not { } picture || pictures.ElementAtOrDefault(filter.cells.IndexOf(cell)) is not { } sprite) continue;
            picture.ReplaceSprite(sprite);
            picture.SetNativeSize();
        }
        AllCheckBoxChange(filter.allCheck);
        _checkBoxGroup = checkBoxRoot.Object.Add<CheckBoxGroup>();
        _checkBoxGroup.isExclusive = false;
        // Subscribed after the boxes have their first values, so that filling them does not count
        // as a change.
        _checkBoxGroup.onChengeValue += OnChangeCheckBox;
    }

    public void Reset()
    {
        AllCheckBoxChange(true);
        ClearCells();
    }

    public void AllCheckBoxChange(bool value)
    {
        allCheck.isChecked = _filter.allCheck = value;
        // While "all" is ticked it can't be tapped, so it ends by choosing a cell and not by
        // unticking it.
        allCheck.SetInteractable(!value);
    }

    public void OnChangeCheckBox(CheckBox checkbox)
    {
        // The cell is found by its label, so labels within a filter must differ. It is written
        // before the check for remaining cells below: with "1" and "3" chosen, dropping "1"
        // changes nothing else, and dropping "3" brings "all" back.
        if (_filter.cells.Find(cell => cell.label == checkbox.text!.Value) is { } changed) changed.value = checkbox.isChecked;
        if (checkbox.isChecked && allCheck.isChecked) AllCheckBoxChange(false);
        else if (!checkbox.isChecked && !allCheck.isChecked && !_filter.cells.Any(static cell => cell.value)) AllCheckBoxChange(true);
        _onChengeValue?.Invoke(_filter);
    }

    /// <summary>
    /// Leaves isChecked alone, unlike AllCheckBoxChange, because the box makes that change itself
    /// after the tap.
    /// </summary>
    [Layout]
    public void OnClickAllCheck()
    {
        _filter.allCheck = true;
        allCheck.SetInteractable(false);
        ClearCells();
    }

    protected override void OnDestroy()
    {
        // Null if Initialize never ran.
        if (_checkBoxGroup != null) _checkBoxGroup.onChengeValue -= OnChangeCheckBox;
        base.OnDestroy();
    }

    void ClearCells()
    {
        _checkBoxGroup!.ChangeAllCheck(false);
        // The cells are cleared here as well, so the data is right before the report whatever the
        // boxes have raised.
        foreach (var cell in _filter.cells) cell.value = false;
        _onChengeValue?.Invoke(_filter);
    }
}
