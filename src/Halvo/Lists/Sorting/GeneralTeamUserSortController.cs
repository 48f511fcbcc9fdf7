/*
 * Offers the values of TeamUserList.SortColumn as sort keys, labelled by GetButtonString;
 * SortController fills the boxes and reports changes.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed class GeneralTeamUserSortController : SortController<TeamUserList.SortColumn>
{
    public void Initialize(TeamUserList.SortColumn selectedType, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue) =>
        Initialize(Enum.GetValues<TeamUserList.SortColumn>(), TeamUserSortTypeExtension.GetButtonString, selectedType, selectedOrder, onChangeValue);
}
