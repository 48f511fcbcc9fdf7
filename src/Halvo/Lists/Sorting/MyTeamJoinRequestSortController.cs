/*
 * Binds SortController to the columns of TeamJoinRequestList; the boxes follow the ascending enum
 * values, with labels from GetButtonString.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed class MyTeamJoinRequestSortController : SortController<TeamJoinRequestList.SortColumn>
{
    public void Initialize(TeamJoinRequestList.SortColumn selectedType, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue) =>
        Initialize(Enum.GetValues<TeamJoinRequestList.SortColumn>(), MyTeamJoinRequestSortTypeExtension.GetButtonString, selectedType, selectedOrder, onChangeValue);
}
