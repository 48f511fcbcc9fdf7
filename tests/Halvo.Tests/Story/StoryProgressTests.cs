using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Story;

public sealed class StoryProgressTests : WidgetTest
{
    /// <summary>Three episodes of 3, 2 and 1 scenarios, numbered through.</summary>
    public StoryProgressTests()
    {
        Enumerable.Range(1, 3).Select(static i => new GameStoryEpisodeMasterData { id = i, episodeNumber = i, title = "" }).ToList().CreateTable();
        new[] { (1, 1), (1, 2), (1, 3), (2, 1), (2, 2), (3, 1) }.Select(static (place, i) => new GameStoryMasterData { id = i + 1, gameStoryEpisodeMasterId = place.Item1, scenarioNumber = place.Item2 }).ToList().CreateTable();
        new List<CharacterStoryMasterData>().CreateTable();
        new List<CharacterStoryEpisodeMasterData>().CreateTable();
        new List<EventStoryEpisodeMasterData>().CreateTable();
        new List<FactionStoryEpisodeMasterData>().CreateTable();
    }

    /// <param name="unlocked">The last scenario of each episode that the server knows; "!" for a cleared episode.</param>
    [Theory]
    [InlineData(0, "", "new - - | - - | -")]
    [InlineData(1, "1", "open - - | - - | -")]
    [InlineData(1, "2", "done new - | - - | -")]
    [InlineData(3, "3!", "done done done | new - | -")]
    [InlineData(4, "3! 5", "done done done | done new | -")]
    [InlineData(5, "3! 5!", "done done done | done done | new")]
    [InlineData(6, "3! 5! 6!", "done done done | done done | done")]
    public void Scenarios_open_one_after_the_other(int begun, string unlocked, string expected)
    {
        if (begun > 0) StoryState.Obtain().UpdateLatestGameStoryMasterId(GameStoryMasterData.Get(begun)!);
        var known = unlocked.Split(' ', System.StringSplitOptions.RemoveEmptyEntries).Select(static (last, i) => new UserGameStoryInfoData
        {
            gameStoryEpisodeMasterId = i + 1, lastUnlockedGameStoryMasterId = int.Parse(last.TrimEnd('!')), isCleared = last.EndsWith('!'),
        });
        var data = new UserStoryData(new UserStoryInfoResponse { userGameStoryEpisodeInfo = [.. known], userCharacterStoryInfo = [], userEventStoryEpisodeInfo = [] });
        Assert.Equal(expected, string.Join(" | ", data.userGameEpisodeDatas.Select(static episode => string.Join(" ", episode.userScenarioDatas.Select(static scenario =>
            scenario.isClearedScenario ? "done" : scenario.isNewScenario ? "new" : scenario.isPlayableScenario ? "open" : "-")))));
    }

    [Fact]
    public void The_latest_scenario_never_moves_back()
    {
        var state = StoryState.Obtain();
        foreach (var (begun, latest) in new[] { (2, 2), (1, 2), (4, 4), (3, 4), (5, 5) })
        {
            state.UpdateLatestGameStoryMasterId(GameStoryMasterData.Get(begun)!);
            Assert.Equal(latest, state.playedGameStoryId);
        }
    }
}
