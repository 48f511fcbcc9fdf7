/*
 * Turns a team activity into the line shown in the team's news. The inserted name is wrapped in a
 * colour tag, so the text must be shown where such tags are read.
 */
namespace Halvo.Models.Data;

public static class ActivityTypeExtension
{
    /// <summary>A line of a team's news; the name stands out.</summary>
    public static string GetDisplayString(this Team.ActivityType activityType, string insertString)
    {
        // Built for all types, though the two about rooms and recruiting leave it out. None and
        // undefined types give an empty line.
        var name = $"<color=orange>{insertString}</color>";
        return activityType switch
        {
            Team.ActivityType.RoomCreatedByTeammate => "チームメンバー専用ルームがつくられました",
            Team.ActivityType.MemberRequirementEdited => "メンバー募集板の登録内容が編集されました",
            Team.ActivityType.MemberJoined => $"{name} が\n加入しました",
            Team.ActivityType.LeaderChanged => $"{name} が\nリーダーになりました",
            Team.ActivityType.SubleaderHired => $"{name} が\nサブリーダーに任命されました",
            Team.ActivityType.SubleaderFired => $"{name} が\nサブリーダーを解任されました",
            _ => "",
        };
    }
}
