/*
 * Plain base data of a team, extended by TeamNormalData and the types derived from it.
 */
namespace Halvo.Models.Data;

public partial class TeamMinimumData : Identifiable
{
    public int id { get; set; }
    public int factionId { get; set; }
    public string name { get; set; }
    public bool isPrivate { get; set; }
    public string teamCode { get; set; }
    public TeamSymbolSettingData teamSymbolSettingData { get; set; }
}
