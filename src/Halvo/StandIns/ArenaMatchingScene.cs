namespace Halvo;

public sealed class ArenaMatchingScene : SceneRoot;
