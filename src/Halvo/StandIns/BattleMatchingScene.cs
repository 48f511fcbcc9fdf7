namespace Halvo;

public sealed class BattleMatchingScene : SceneRoot;
