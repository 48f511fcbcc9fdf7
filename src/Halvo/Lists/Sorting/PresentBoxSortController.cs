/*
 * Hands the values of Gift.SortType and their labels to SortController, which also checks the box
 * of selectedType.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed class PresentBoxSortController : SortController<Gift.SortType>
{
    public void Initialize(Gift.SortType selectedType, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue) =>
        Initialize(Enum.GetValues<Gift.SortType>(), GiftSortTypeExtension.GetButtonString, selectedType, selectedOrder, onChangeValue);
}
