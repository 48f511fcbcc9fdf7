namespace Halvo;

public sealed partial class BattlePveAssetWindow : SceneRoot;
