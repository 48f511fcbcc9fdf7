/*
 * A faction's place in the ranking, with its master row looked up on each read.
 */
namespace Halvo.Models.Data;

public class FactionRankData
{
    public int factionId { get; set; }
    public int rank { get; set; }
    public int totalFlagCount { get; set; }

    public FactionData? factionData => FactionData.Get(factionId);
}
