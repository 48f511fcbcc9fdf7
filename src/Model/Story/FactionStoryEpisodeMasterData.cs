/*
 * Gathers the scenarios of one faction story episode in the order of their numbers.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class FactionStoryEpisodeMasterData : MasterRow<FactionStoryEpisodeMasterData>
{
    public int episodeNumber { get; set; }

    public List<FactionStoryMasterData> factionStoryMasterDatas =>
        MasterData.factionstorymasters.Where(row => row.factionStoryEpisodeMasterId == id).OrderBy(row => row.scenarioNumber).ToList();

    /// <summary>
    /// Takes the time of the highest scenarioNumber, which need not be the latest publishAt; throws
    /// when the episode has no scenarios.
    /// </summary>
    public DateTime lastScenarioTime => factionStoryMasterDatas[^1].publishAt;
}
