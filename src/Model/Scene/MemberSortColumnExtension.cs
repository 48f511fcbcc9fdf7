/*
 * Turns a member list's sort column into its Japanese label; a column without a case gives an
 * empty string.
 */
namespace Halvo.Models.Data.Scene;

public static class MemberSortColumnExtension
{
    public static string GetDisplayString(this MyTeamSceneData.MemberSortColumn sortColumn) => sortColumn switch
    {
        MyTeamSceneData.MemberSortColumn.LastAccessedAt => "最終ログイン",
        MyTeamSceneData.MemberSortColumn.Level => "レベル",
        MyTeamSceneData.MemberSortColumn.Ability => "戦力値",
        _ => "",
    };
}
