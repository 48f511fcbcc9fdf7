/*
 * Holds an NPC's line for a scene, with its voice, expression and lip sync. Situation and sequence
 * numbers may be null.
 */
namespace Halvo.Models.Data;

public partial class NpcWordsMasterData : MasterRow<NpcWordsMasterData>
{
    public int npcId { get; set; }
    public string sceneName { get; set; }
    public int? situationNumber { get; set; }
    public int? sequenceNumber { get; set; }
    public Npc.FacialExpressionType facialExpressionType { get; set; }
    public bool lipSync { get; set; }
    public string cvName { get; set; }
    public string words { get; set; }
}
