/*
 * Names the sort columns for a team's members and tells whether to show the last login. Sorted by
 * joining date or by role the list leaves it out; any other column, rank included, keeps it.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class TeamUserSortTypeExtension
{
    public static string GetButtonString(this TeamUserList.SortColumn column) => column switch
    {
        TeamUserList.SortColumn.LastAccessedAt => "最終ログイン日時",
        TeamUserList.SortColumn.TeamJoinedAt => "チーム加入日時",
        TeamUserList.SortColumn.BattleRank => "ランク",
        TeamUserList.SortColumn.Leader => "役職",
        _ => "",
    };

    /// <summary>Whether the list shows when a member was last seen.</summary>
    public static bool ShowLastAccessedAtType(this TeamUserList.SortColumn column) =>
        column is not (TeamUserList.SortColumn.TeamJoinedAt or TeamUserList.SortColumn.Leader);
}
