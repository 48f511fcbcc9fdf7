/*
 * Gives a faction's rank together with its total flag count.
 */
namespace Halvo.Models.Data;

public partial class FactionRankData
{
    public int factionId { get; set; }
    public int rank { get; set; }
    public int totalFlagCount { get; set; }
}
