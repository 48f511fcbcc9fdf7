using Halvo.Models.Data;

namespace Halvo;

/// <summary>A scenario of any kind, as its player sees it.</summary>
public interface IUserScenarioData
{
    IStoryMasterData story { get; }

    bool isNewScenario { get; }

    bool isPlayableScenario { get; }

    bool isClearedScenario { get; }
}

public sealed record UserScenarioData<T>(T scenarioData, bool isNewScenario, bool isPlayableScenario, bool isClearedScenario) : IUserScenarioData where T : IStoryMasterData
{
    public IStoryMasterData story => scenarioData;
}
