/*
 * Gives an NPC's name, voice name, job title and face icon.
 */
namespace Halvo.Models.Data;

public partial class NpcData : MasterRow<NpcData>
{
    public string name { get; set; }
    public string cvName { get; set; }
    public string jobTitle { get; set; }
    public string faceiconName { get; set; }
}
