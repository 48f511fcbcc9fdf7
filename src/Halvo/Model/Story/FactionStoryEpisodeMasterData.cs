/*
 * Plain row that adds an episode number to its master row base.
 */
namespace Halvo.Models.Data;

public partial class FactionStoryEpisodeMasterData : MasterRow<FactionStoryEpisodeMasterData>
{
    public int episodeNumber { get; set; }
}
