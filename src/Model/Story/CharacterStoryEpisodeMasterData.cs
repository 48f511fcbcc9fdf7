/*
 * Ties a character to one series of scenarios through characterStoryEpisodeSeriesId, and looks up
 * both ends afresh on each read.
 */
using System.Linq;

namespace Halvo.Models.Data;

public class CharacterStoryEpisodeMasterData : MasterRow<CharacterStoryEpisodeMasterData>
{
    public int characterMasterId { get; set; }
    public int characterStoryEpisodeSeriesId { get; set; }
    public CharacterStory.EpisodeType type { get; set; }
    public string title { get; set; }
    public int requiredCharacterLevel { get; set; }

    public CharacterMasterData? characterMasterData => CharacterMasterData.Get(characterMasterId);

    /// <summary>
    /// Picks the highest scenarioNumber whatever the order of the table, and is null when the
    /// series has no scenarios.
    /// </summary>
    public CharacterStoryMasterData? lastScenarioData => MasterData.characterstorymasters
        .Where(row => row.characterStoryEpisodeSeriesId == characterStoryEpisodeSeriesId).MaxBy(row => row.scenarioNumber);
}
