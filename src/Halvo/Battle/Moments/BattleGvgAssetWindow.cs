namespace Halvo;

public sealed partial class BattleGvgAssetWindow : SceneRoot;
