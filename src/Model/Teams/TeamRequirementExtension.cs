/*
 * Gives the recruiting choices their texts, with the overload selected by the enum's type. Any
 * reads as no filter, which fits a search and not an entry.
 */
namespace Halvo.Models.Data;

public static class TeamRequirementExtension
{
    /// <summary>
    /// Any has no arm of its own and shares the last one with undefined numbers.
    /// </summary>
    public static string GetDisplayString(this TeamRequirement.PlayStyle playStyle) => playStyle switch
    {
        TeamRequirement.PlayStyle.Unspecified => "指定なし",
        TeamRequirement.PlayStyle.AimAtTheTop => "頂点を目指す！",
        TeamRequirement.PlayStyle.Friendly => "みんなでワイワイ",
        TeamRequirement.PlayStyle.MyPace => "基本マイペース",
        _ => "フィルタなし",
    };

    /// <summary>
    /// Here Any is listed, so an undefined number, such as one cast from a stored preference, gives
    /// an empty text.
    /// </summary>
    public static string GetDisplayString(this TeamRequirement.ActivityTime activityTime) => activityTime switch
    {
        TeamRequirement.ActivityTime.Any => "フィルタなし",
        TeamRequirement.ActivityTime.Unspecified => "いつでも",
        TeamRequirement.ActivityTime.Daytime => "朝・昼間中心",
        TeamRequirement.ActivityTime.Nighttime => "夜中心",
        _ => "",
    };

    /// <summary>
    /// Uses the same words for Public and Private as the team types do, so a filter reads like the
    /// teams that it finds.
    /// </summary>
    public static string GetDisplayString(this TeamRequirement.TeamSearchPrivacyType privacyType) => privacyType switch
    {
        TeamRequirement.TeamSearchPrivacyType.Any => "フィルタなし",
        TeamRequirement.TeamSearchPrivacyType.Public => "自由加入制",
        TeamRequirement.TeamSearchPrivacyType.Private => "承認制",
        _ => "",
    };
}
