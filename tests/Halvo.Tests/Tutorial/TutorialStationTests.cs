using System.Linq;
using Xunit;
using Kind = Halvo.TutorialStation.Kind;

namespace Halvo.Tests.Tutorial;

public class TutorialStationTests
{
    [Theory]
    [InlineData(-1, Kind.Introduction, 0), InlineData(9, Kind.Introduction, 0), InlineData(10, Kind.Download, 0), InlineData(19, Kind.Download, 0), InlineData(20, Kind.Lesson, 0), InlineData(29, Kind.Lesson, 0)]
    [InlineData(30, Kind.Story, 1), InlineData(99, Kind.Story, 1), InlineData(100, Kind.Battle, 1), InlineData(999, Kind.Battle, 1), InlineData(1000, Kind.Story, 2), InlineData(1010, Kind.Battle, 2)]
    [InlineData(2000, Kind.Story, 3), InlineData(2100, Kind.Home, 0), InlineData(3109, Kind.Home, 0), InlineData(3110, Kind.Story, 4), InlineData(3120, Kind.Battle, 4), InlineData(3999, Kind.Battle, 4)]
    [InlineData(4000, Kind.Story, 5), InlineData(4100, Kind.Milestone, 0), InlineData(7000, Kind.Home, 0), InlineData(7100, Kind.Milestone, 0), InlineData(7500, Kind.Home, 0), InlineData(8100, Kind.Union, 0), InlineData(8120, Kind.Home, 0)]
    public void GoesOnWhereThePlayerLeft(int progress, Kind kind, int scenario) =>
        Assert.Equal((kind, scenario), (TutorialStation.Of(progress).kind, TutorialStation.Of(progress).scenario));

    /// <summary>A step that did not lead past its own station would show it again for ever.</summary>
    [Fact]
    public void EveryStationLeadsOn()
    {
        foreach (var progress in Enumerable.Range(0, 9001))
            if (TutorialStation.Of(progress) is { next: > 0 } station)
                Assert.True(station.next > progress && TutorialStation.Of(station.next) != station || station.kind == Kind.Union, $"{progress}: {station}");
    }
}
