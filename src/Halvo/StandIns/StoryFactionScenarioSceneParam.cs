namespace Halvo;

public sealed record StoryFactionScenarioSceneParam(object? displayedStory, object? storyInfo);
