/*
 * Gives team types and search choices their texts, and turns a search choice into a filter. A
 * value outside the enum is logged as an error and the caller still gets a usable result: an empty
 * text, or no filter.
 */
namespace Halvo.Models.Data;

public static class TeamMinimumDataExtension
{
    public static string GetDisplayString(this TeamMinimumData.TeamType teamType) => teamType switch
    {
        TeamMinimumData.TeamType.Public => "自由加入制",
        TeamMinimumData.TeamType.Private => "承認制",
        _ => Unknown("TeamTypeが未定義"),
    };

    public static string ToDisplayString(this TeamMinimumData.TeamSearchType condition) => condition switch
    {
        TeamMinimumData.TeamSearchType.All => "全てのチーム",
        TeamMinimumData.TeamSearchType.Public => "自由加入制のみ",
        TeamMinimumData.TeamSearchType.Private => "承認制のみ",
        _ => Unknown("TeamSearchTypeが未定義"),
    };

    /// <summary>Null: both.</summary>
    public static bool? IsPrivate(this TeamMinimumData.TeamSearchType teamSearchType)
    {
        // Public gives false and Private gives true.
        if (teamSearchType is TeamMinimumData.TeamSearchType.Public or TeamMinimumData.TeamSearchType.Private)
            return teamSearchType == TeamMinimumData.TeamSearchType.Private;
        // All is the regular way to null; another value is logged first and then treated in the
        // same way. The returned text is not needed here.
        if (teamSearchType != TeamMinimumData.TeamSearchType.All)
            Unknown("TeamSearchTypeが未定義");
        return null;
    }

    /// <summary>
    /// Returns a text so that it can stand as an arm of the switches above.
    /// </summary>
    private static string Unknown(string message)
    {
        Debug.LogError(message);
        return "";
    }
}
