/*
 * Offers the columns of the friend list as sort keys, with Japanese labels, and leaves the rest to
 * SortController.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed class FriendSortController : SortController<FriendList.SortColumn>
{
    public void Initialize(FriendList.SortColumn selectedType, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue) =>
        Initialize(Enum.GetValues<FriendList.SortColumn>(), LabelOf, selectedType, selectedOrder, onChangeValue);

    /// <summary>
    /// A new column needs its own label here: the labels become dictionary keys.
    /// </summary>
    static string LabelOf(FriendList.SortColumn column) => column switch
    {
        FriendList.SortColumn.LastAccessedAt => "最終アクセス",
        FriendList.SortColumn.FriendRegistrationAt => "フレンド登録日時",
        FriendList.SortColumn.PlayStartAt => "ゲーム開始日時",
        _ => "",
    };
}
