namespace Halvo;

public sealed class StoryScenarioList : StoryList<StoryScenarioListData>;
