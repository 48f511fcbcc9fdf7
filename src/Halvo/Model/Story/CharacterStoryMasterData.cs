/*
 * Plain story row that names the episode series it belongs to.
 */
namespace Halvo.Models.Data;

public partial class CharacterStoryMasterData : StoryMasterRow<CharacterStoryMasterData>
{
    public int characterStoryEpisodeSeriesId { get; set; }
}
