using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>How far the tutorial is when a scenario of the first evening is done.</summary>
static class Lessons
{
    public static int After(GameStoryEpisodeMasterData? episode, StoryMaster scenario) => episode is not { episodeNumber: 1 } ? 0 : scenario.scenarioNumber switch
    {
        1 => 1000,
        2 => 2000,
        3 => 2100,
        4 => 4000,
        5 => 4100,
        _ => 0,
    };
}
