namespace Halvo;

public sealed partial class BattleStageScene : SceneRoot;
