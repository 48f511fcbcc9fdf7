namespace Halvo;

public sealed partial class BattleControlPlayerWindow : SceneRoot;
