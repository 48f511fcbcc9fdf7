namespace Halvo;

public sealed class StoryEventEpisodeScene : UnbuiltScene;
