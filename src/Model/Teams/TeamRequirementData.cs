/*
 * Holds a recruiting entry, and the choices offered when searching for one or editing it. Search
 * lists include Any, while edit lists leave it out, since an entry must state something.
 * CreateDefault starts from the choices stored on the device; Clone and Edit then allow changes to
 * a copy without touching the entry it came from. Storing the choices again is not done here.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

/// <summary>What a team looks for, or what a player who wants to be scouted says of themselves.</summary>
public class TeamRequirementData
{
    /// <summary>
    /// A plain new object has 0 here, which is Any and not in the edit list; CreateDefault gives a
    /// value meant for editing.
    /// </summary>
    public TeamRequirement.PlayStyle playStyle { get; set; }
    public TeamRequirement.ActivityTime activityTime { get; set; }
    public string comment { get; set; }
    public bool? registered { get; set; }  // others can find it

    public const TeamRequirement.TeamSearchPrivacyType privacyType = TeamRequirement.TeamSearchPrivacyType.Any;
    public const TeamRequirement.PlayStyle playStyleDefault = TeamRequirement.PlayStyle.Unspecified;
    public const TeamRequirement.ActivityTime activityTimeDefault = TeamRequirement.ActivityTime.Unspecified;
    public const string commentDefault = "よろしくお願いします！";

    /// <summary>
    /// Enum.GetValues sorts by number, so the enum's numbers set the order on the screen.
    /// </summary>
    public static readonly IReadOnlyList<TeamRequirement.TeamSearchPrivacyType> searchPrivacyTypeList = Enum.GetValues<TeamRequirement.TeamSearchPrivacyType>();
    public static readonly IReadOnlyList<TeamRequirement.PlayStyle> searchPlayStyleList = Enum.GetValues<TeamRequirement.PlayStyle>();
    /// <summary>
    /// Drops the first value, which is Any as long as that has the lowest number: of the five
    /// styles, Unspecified to MyPace remain.
    /// </summary>
    public static readonly IReadOnlyList<TeamRequirement.PlayStyle> editPlayStyleList = Enum.GetValues<TeamRequirement.PlayStyle>()[1..];
    public static readonly IReadOnlyList<TeamRequirement.ActivityTime> searchActivityTimeList = Enum.GetValues<TeamRequirement.ActivityTime>();
    /// <summary>
    /// Leaves three of the four values, Unspecified to Nighttime.
    /// </summary>
    public static readonly IReadOnlyList<TeamRequirement.ActivityTime> editActivityTimeList = Enum.GetValues<TeamRequirement.ActivityTime>()[1..];

    public string playStyleString => playStyle.GetDisplayString();
    public string activityTimeString => activityTime.GetDisplayString();

    /// <summary>With what this device remembers.</summary>
    public static TeamRequirementData CreateDefault() => new()
    {
        playStyle = (TeamRequirement.PlayStyle)Preferences.GetInt(PlayerPrefsKey.MYTEAM_MANAGEMENT_RECRUIT_PLAYSTYLE, (int)playStyleDefault),
        activityTime = (TeamRequirement.ActivityTime)Preferences.GetInt(PlayerPrefsKey.MYTEAM_MANAGEMENT_RECRUIT_ACTIVITY_TIME, (int)activityTimeDefault),
        comment = Preferences.GetText(PlayerPrefsKey.MYTEAM_MANAGEMENT_RECRUIT_COMMENT, commentDefault),
        registered = false,
    };

    /// <summary>
    /// A shallow copy is enough, as the fields are enums, a string and a nullable bool. A field
    /// with a list would be shared between both copies.
    /// </summary>
    public TeamRequirementData Clone() => (TeamRequirementData)MemberwiseClone();

    /// <summary>
    /// Replaces all four values together, so pass the current value for what should stay. The
    /// stored preferences are not changed.
    /// </summary>
    public void Edit(TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered) =>
        (this.playStyle, this.activityTime, this.comment, this.registered) = (playStyle, activityTime, comment, registered);
}
