/*
 * Places a main story scenario in its episode, and leads from it to the character story that it
 * unlocks. That path runs from the unlocked scenario over its episode to the character, and ends
 * in null as soon as one step finds nothing.
 */
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>A scenario of the main story.</summary>
public class GameStoryMasterData : StoryMasterRow<GameStoryMasterData>
{
    public int gameStoryEpisodeMasterId { get; set; }
    public int? unlockCharacterStoryMasterId { get; set; }

    public GameStoryEpisodeMasterData? gameStoryEpisodeMasterData => GameStoryEpisodeMasterData.Get(gameStoryEpisodeMasterId);

    public override string episodeTitle => gameStoryEpisodeMasterData!.title;

    /// <summary>The character whose story clearing this scenario opens.</summary>
    public int? unlockCharacterId => CharacterStoryMasterData.Get(unlockCharacterStoryMasterId)?.characterStoryEpisodeMasterData?.characterMasterId;

    /// <summary>
    /// A row whose episode is missing compares null with the number and so does not match.
    /// </summary>
    public static GameStoryMasterData? GetByNumber(int episodeNumber, int scenarioNumber) => MasterData.gamestorymasters.FirstOrDefault(
        row => row.scenarioNumber == scenarioNumber && row.gameStoryEpisodeMasterData?.episodeNumber == episodeNumber);

    /// <summary>
    /// Goes by the episode's id; the isTutorial flag of the episode row is not read here.
    /// </summary>
    public override bool IsTutorial() => gameStoryEpisodeMasterId == MasterData.Constant.TUTORIAL_FIRST_EPISODE_MASTER_ID;

    protected override IStoryChallengeMasterData? FindChallenge(int? challengeId) => GameStoryChallengeMasterData.Get(challengeId);
}
