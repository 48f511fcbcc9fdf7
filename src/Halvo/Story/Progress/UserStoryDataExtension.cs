/*
 * Writes progress as one line for each scenario, by flattening the nested lists in the order they
 * have. Two overloads serve character stories and game stories; an empty list gives an empty
 * string, and an episode without scenarios leaves no trace.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Progress as text, for the log.</summary>
public static class UserStoryDataExtension
{
    public static string ToDebugString(this IEnumerable<UserCharacterStoryData> stories) => string.Concat(
        from story in stories
        from episode in story.userEpisodeDatas
        from scenario in episode.userScenarioDatas
        let row = scenario.scenarioData
        select $"{story.characterMasterId}-{row.characterStoryEpisodeSeriesId}-{row.scenarioNumber} {row.title} IsPlayable:{scenario.isPlayableScenario}, IsNew:{scenario.isNewScenario}, IsCleared:{scenario.isClearedScenario}\n");

    /// <summary>
    /// The line starts with the master id of the episode, which need not be its episodeNumber.
    /// </summary>
    public static string ToDebugString(this IEnumerable<UserEpisodeData<GameStoryEpisodeMasterData, GameStoryMasterData>> episodes) => string.Concat(
        from episode in episodes
        from scenario in episode.userScenarioDatas
        let row = scenario.scenarioData
        select $"{row.gameStoryEpisodeMasterId}-{row.scenarioNumber}, IsNew:{scenario.isNewScenario}, IsPlayable{scenario.isPlayableScenario}, IsCleared{scenario.isClearedScenario}\n");
}
