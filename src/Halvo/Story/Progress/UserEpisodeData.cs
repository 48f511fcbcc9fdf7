using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>An episode as its player sees it, with its scenarios in their order.</summary>
public sealed record UserEpisodeData<TEpisode, TScenario>(
    TEpisode episodeData, int episodeNumber, bool isPlayableEpisode, bool isClearedEpisode, List<UserScenarioData<TScenario>> userScenarioDatas) where TScenario : IStoryMasterData
{
    public bool hasNewScenario => userScenarioDatas.Exists(static scenario => scenario.isNewScenario);

    public int clearedScenarioCount => userScenarioDatas.Count(static scenario => scenario.isClearedScenario);

    /// <summary>Where the player goes on.</summary>
    public TScenario? lastPlayable => userScenarioDatas.FindLast(static scenario => scenario.isPlayableScenario) is { } last ? last.scenarioData : default;
}
