/*
 * Holds quest settings and quest scripts as rows with an int id.
 */
namespace Halvo.Models.Data;

public class QuestMasterData : Identifiable
{
    public int id { get; set; }
    public string name { get; set; }
    public Battle.Type type { get; set; }
    public Battle.WinningRequirementType winningRequirementType { get; set; }
    /// <summary>
    /// May be null, so a quest need not have a final turn.
    /// </summary>
    public int? finalTurnNumber { get; set; }
}

public class QuestScriptMasterData : Identifiable
{
    public int id { get; set; }
    public string script { get; set; }
}
