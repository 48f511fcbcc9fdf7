namespace Halvo;

public sealed class BattleTutorialWindow : SceneRoot;
