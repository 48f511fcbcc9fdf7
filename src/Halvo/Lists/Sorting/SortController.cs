/*
 * Translates checked boxes into sort keys by the text on them. Initialize writes the dictionary
 * keys onto the boxes, checks the starting ones and reads them back into _lastType and _lastOrder;
 * Select repeats the last two steps for new values. The change handlers, attached in Init and
 * detached in Format, read the group that changed and report it with the remembered value of the
 * other. Until Initialize has run, Select and a change of type do nothing.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lets the player choose what a list is sorted by, and up or down. Labels tell the boxes apart, so each is there once.</summary>
public abstract class SortController<T> : BaseScript, IUiComponent where T : struct, Enum
{
    /// <summary>May hold more boxes than there are keys.</summary>
    [Layout] CheckBoxGroup _sortTypeGroup = null!;

    /// <summary>Up, then down.</summary>
    [Layout] CheckBoxGroup _sortOrderGroup = null!;

    /// <summary>
    /// Nothing is removed from it, so it enumerates Asc before Desc and the first box means Asc.
    /// </summary>
    readonly Dictionary<string, Sort.OrderType> _sortOrders = new[] { Sort.OrderType.Asc, Sort.OrderType.Desc }.ToDictionary(static order => order.GetButtonString());
    Dictionary<string, T>? _sortTypes;
    OnChangeValue? _onChangeValue;
    T _lastType;
    Sort.OrderType _lastOrder;

    public delegate void OnChangeValue(object sortType, Sort.OrderType sortOrder);

    /// <summary>
    /// selectedTypeIndex counts the entries of sortTypes in their own order, which is also the
    /// order of the boxes. The dictionary is kept, not copied: a label changed in it later would no
    /// longer match its box.
    /// </summary>
    public void Initialize(int selectedTypeIndex, Sort.OrderType selectedOrder, Dictionary<string, T> sortTypes, OnChangeValue? onChangeValue)
    {
        (_sortTypes, _onChangeValue) = (sortTypes, onChangeValue);
        SetLabels(_sortTypeGroup, [.. sortTypes.Keys]);
        SetLabels(_sortOrderGroup, [.. _sortOrders.Keys]);
        _lastType = Check(_sortTypeGroup, selectedTypeIndex, sortTypes);
        _lastOrder = Check(_sortOrderGroup, IndexOf(_sortOrders, selectedOrder), _sortOrders);
    }

    /// <summary>Chooses without telling anybody.</summary>
    public void Select(T selectedType, Sort.OrderType order)
    {
        if (_sortTypes == null) return;
        _lastType = Check(_sortTypeGroup, IndexOf(_sortTypes, selectedType), _sortTypes);
        _lastOrder = Check(_sortOrderGroup, IndexOf(_sortOrders, order), _sortOrders);
    }

    public void CheckBoxTypeChanged(CheckBox checkBox)
    {
        if (_sortTypes == null) return;
        _lastType = Read(_sortTypeGroup, _sortTypes);
        _onChangeValue?.Invoke(_lastType, _lastOrder);
    }

    public void CheckBoxOrderChanged(CheckBox checkBox)
    {
        _lastOrder = Read(_sortOrderGroup, _sortOrders);
        _onChangeValue?.Invoke(_lastType, _lastOrder);
    }

    protected void Initialize(IReadOnlyList<T> keys, Func<T, string> label, T selectedType, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue)
    {
        // Throws when two keys share a label.
        var types = keys.ToDictionary(label);
        Initialize(IndexOf(types, selectedType), selectedOrder, types, onChangeValue);
    }

    protected override void Init()
    {
        base.Init();
        _sortTypeGroup.onChengeValue += CheckBoxTypeChanged;
        _sortOrderGroup.onChengeValue += CheckBoxOrderChanged;
    }

    protected override void Format()
    {
        _sortTypeGroup.onChengeValue -= CheckBoxTypeChanged;
        _sortOrderGroup.onChengeValue -= CheckBoxOrderChanged;
        base.Format();
    }

    /// <summary>0 for a value that is not offered.</summary>
    static int IndexOf<TValue>(Dictionary<string, TValue> table, TValue value) => Math.Max(0, table.Values.ToList().LastIndexOf(value));

    static void SetLabels(CheckBoxGroup group, List<string> labels)
    {
        var boxes = group.Object.GetAllBelow<CheckBox>();
        for (var i = 0; i < boxes.Count; i++)
        {
            // With 3 labels and 5 boxes, boxes 0 to 2 get a text and boxes 3 and 4 are hidden.
            boxes[i].Object.Active = i < labels.Count;
            if (i < labels.Count) boxes[i].text!.Value = labels[i];
        }
    }

    /// <summary>
    /// Returns what the group holds afterwards, not the entry at index, so that the remembered
    /// value agrees with the checked box.
    /// </summary>
    static TValue Check<TValue>(CheckBoxGroup group, int index, Dictionary<string, TValue> table) where TValue : struct
    {
        group.SetBoxChecked(index);
        return Read(group, table);
    }

    /// <summary>
    /// A label missing from the table gives default, the enum value 0. The fallback text is needed
    /// because a null key would throw.
    /// </summary>
    static TValue Read<TValue>(CheckBoxGroup group, Dictionary<string, TValue> table) where TValue : struct =>
        table.GetValueOrDefault(group.lastCheckedBox?.text?.Value ?? "");
}
