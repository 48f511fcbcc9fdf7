/*
 * Plain data for what a team looks for in its members.
 */
namespace Halvo.Models.Data;

public partial class TeamRequirementData
{
    public TeamRequirement.PlayStyle playStyle { get; set; }
    public TeamRequirement.ActivityTime activityTime { get; set; }
    public string comment { get; set; }
    /// <summary>
    /// Null is a third state beside true and false.
    /// </summary>
    public bool? registered { get; set; }
}
