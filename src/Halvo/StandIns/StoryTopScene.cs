namespace Halvo;

public sealed class StoryTopScene : UnbuiltScene;
