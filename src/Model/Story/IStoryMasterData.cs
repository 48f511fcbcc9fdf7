namespace Halvo.Models.Data;

/// <summary>A scenario of any kind, as menus, battles and results see it.</summary>
public interface IStoryMasterData
{
    int id { get; }
    string title { get; }
    string episodeTitle { get; }
    Story.Type type { get; }
    Story.EnemyType? enemyType { get; }
    int? questId { get; }
    int? adventureScriptId { get; }
    int scenarioNumber { get; }
    IStoryChallengeMasterData? firstChallengeData { get; }
    IStoryChallengeMasterData? secondChallengeData { get; }
    IStoryChallengeMasterData? thirdChallengeData { get; }
    IStoryChallengeMasterData? completeChallengeData { get; }
    bool IsTutorial();
}

/// <summary>A goal of a scenario of any kind.</summary>
public interface IStoryChallengeMasterData
{
    ProductDataWithAmount productDataWithAmount { get; }
    string description { get; }
}
