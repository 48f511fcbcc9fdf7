/*
 * Holds what identifies a team, and derives its type and faction name from the stored values on
 * each read, so they follow a change of isPrivate at once.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class TeamMinimumData : Identifiable
{
    public int id { get; set; }
    public int factionId { get; set; }
    public string name { get; set; }
    public bool isPrivate { get; set; }
    public string teamCode { get; set; }
    public TeamSymbolSettingData teamSymbolSettingData { get; set; }

    public enum TeamType { Public = 0, Private = 1 }

    /// <summary>
    /// Numbered differently from TeamType: Private is 1 there and 2 here, so a cast from one to the
    /// other gives the wrong choice.
    /// </summary>
    public enum TeamSearchType { All = 0, Public = 1, Private = 2 }

    public static readonly IReadOnlyList<TeamType> TeamTypeList = [TeamType.Public, TeamType.Private];

    public TeamType teamType => GetTeamType(isPrivate);

    public string factionName => FactionData.GetName(factionId);

    public static TeamType GetTeamType(bool isPrivate) => isPrivate ? TeamType.Private : TeamType.Public;

    /// <summary>
    /// The parameter hides the property, so without "this" the assignment would change nothing.
    /// </summary>
    public void ChangePrivacyType(bool isPrivate) => this.isPrivate = isPrivate;

    public void UpdateSymbol(TeamMinimumData data) => teamSymbolSettingData = data.teamSymbolSettingData;
}
