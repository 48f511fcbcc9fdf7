/*
 * Plain data row for an episode of a character's story; rows of CharacterStoryMasterData match it
 * through characterStoryEpisodeSeriesId.
 */
namespace Halvo.Models.Data;

public partial class CharacterStoryEpisodeMasterData : MasterRow<CharacterStoryEpisodeMasterData>
{
    public int characterMasterId { get; set; }
    public int characterStoryEpisodeSeriesId { get; set; }
    public CharacterStory.EpisodeType type { get; set; }
    public string title { get; set; }
    public int requiredCharacterLevel { get; set; }
}
