/*
 * Turns a friend list's sort column into its Japanese label; a column without a case gives an
 * empty string.
 */
namespace Halvo.Models.Data.Scene;

public static class FriendSortTypeExtension
{
    public static string GetDisplayString(this FriendList.SortColumn sortColumn) => sortColumn switch
    {
        FriendList.SortColumn.LastAccessedAt => "最終ログイン",
        FriendList.SortColumn.FriendRegistrationAt => "フレンド登録",
        FriendList.SortColumn.PlayStartAt => "ゲーム開始日時",
        _ => "",
    };
}
