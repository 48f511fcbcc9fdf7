/*
 * Names the sort columns for requests to join a team and tells whether to show the last login.
 * That is shown for each column but RequestedAt, even for one without a name here.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class MyTeamJoinRequestSortTypeExtension
{
    public static string GetButtonString(this TeamJoinRequestList.SortColumn column) => column switch
    {
        TeamJoinRequestList.SortColumn.LastAccessedAt => "最終ログイン日時",
        TeamJoinRequestList.SortColumn.RequestedAt => "申請日時",
        _ => "",
    };

    /// <summary>Whether the list shows when somebody was last seen.</summary>
    public static bool ShowLastAccessedAtType(this TeamJoinRequestList.SortColumn column) => column != TeamJoinRequestList.SortColumn.RequestedAt;
}
