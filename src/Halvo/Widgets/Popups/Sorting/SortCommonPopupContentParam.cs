/*
 * Carries the keys, the present choice and the handler from a caller to SortCommonPopup.Open. The
 * constructor takes what is required, and the chained setters add the layout and the handler. The
 * popup uses the defaults twice, to mark the first selection and at the end to tell whether
 * anything has changed.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a <see cref="SortCommonPopup"/> offers, and who is told what was chosen.</summary>
public sealed class SortCommonPopupContentParam
{
    /// <param name="sortButtons">The keys in their order.</param>
    /// <param name="defaultSortTypeData">The key chosen now.</param>
    /// <param name="defaultSortOrder">The order chosen now; null offers none.</param>
    public SortCommonPopupContentParam(List<ISortCommonPopupSortTypeData> sortButtons, ISortCommonPopupSortTypeData defaultSortTypeData, Sort.OrderType? defaultSortOrder)
    {
        Debug.Assert(sortButtons is { Count: > 0 }, "sortButtons is empty");
        // The null-conditional call lets a null list fail this check instead of throwing here.
        Debug.Assert(sortButtons?.Contains(defaultSortTypeData) == true, "defaultSortTypeData is none of sortButtons");
        // The caller's list itself is kept, not a copy, so changes made to it before the popup
        // opens show up there.
        this.sortButtons = sortButtons!;
        this.defaultSortTypeData = defaultSortTypeData;
        this.defaultSortOrder = defaultSortOrder;
    }

    public delegate void OnClickOkButton(bool hasChanged, ISortCommonPopupSortTypeData selectedSortTypeButton, Sort.OrderType? selectedSortOrder);

    public List<ISortCommonPopupSortTypeData> sortButtons { get; }

    public SortCommonPopup.DesignType designType { get; private set; } = SortCommonPopup.DesignType.TwoItemsPerRow;

    public OnClickOkButton? onClickOkButton { get; private set; }

    public ISortCommonPopupSortTypeData defaultSortTypeData { get; }

    public Sort.OrderType? defaultSortOrder { get; }

    /// <summary>
    /// Takes effect only before Open, since the grid is laid out once from this value.
    /// </summary>
    public SortCommonPopupContentParam SetDesignType(SortCommonPopup.DesignType designType)
    {
        this.designType = designType;
        return this;
    }

    public SortCommonPopupContentParam OnClickOKButton(OnClickOkButton onClickOkButton)
    {
        this.onClickOkButton = onClickOkButton;
        return this;
    }
}
