namespace Halvo;

public sealed record StoryEventEpisodeSceneParam(int? episodeId, object? storyInfo, object? unlockPopup, string fromScene, object? fromSceneParam);
