/*
 * Names a faction and the NPCs holding its leader, subleader and executive posts.
 */
namespace Halvo.Models.Data;

public partial class FactionData : MasterRow<FactionData>
{
    public string name { get; set; }
    public int leaderNpcId { get; set; }
    public int subleaderNpcId { get; set; }
    public int executiveNpcId { get; set; }
}
