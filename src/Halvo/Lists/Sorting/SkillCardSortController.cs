/*
 * Sets up SortController for Const.CardSortType.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed class SkillCardSortController : SortController<Const.CardSortType>
{
    /// <summary>
    /// Takes the key as object, the form in which OnChangeValue reports it; null makes the cast
    /// throw.
    /// </summary>
    public void Initialize(object selectedType, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue) =>
        Initialize(Enum.GetValues<Const.CardSortType>(), CardSortTypeExtension.GetButtonString, (Const.CardSortType)selectedType, selectedOrder, onChangeValue);
}
