/*
 * Places a faction story scenario in its episode and finds it again by the two numbers. The
 * episode row supplies the number for both the title and the search.
 */
using System;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>A scenario of the factions' story, published one after another.</summary>
public class FactionStoryMasterData : StoryMasterRow<FactionStoryMasterData>
{
    public int factionStoryEpisodeMasterId { get; set; }
    public int factionId { get; set; }
    public int npcId { get; set; }
    public DateTime publishAt { get; set; }

    public FactionStoryEpisodeMasterData? factionStoryEpisodeMasterData => FactionStoryEpisodeMasterData.Get(factionStoryEpisodeMasterId);

    public override string episodeTitle => $"エピソード{factionStoryEpisodeMasterData!.episodeNumber}";

    /// <summary>
    /// Tests the scenario number first, so the episode is looked up just for rows that match it. A
    /// row without an episode is passed over, and null means that no row fits both numbers.
    /// </summary>
    public static FactionStoryMasterData? GetByNumber(int episodeNumber, int scenarioNumber) => MasterData.factionstorymasters.FirstOrDefault(
        row => row.scenarioNumber == scenarioNumber && row.factionStoryEpisodeMasterData?.episodeNumber == episodeNumber);

    protected override IStoryChallengeMasterData? FindChallenge(int? challengeId) => FactionStoryChallengeMasterData.Get(challengeId);
}
