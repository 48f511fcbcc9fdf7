namespace Halvo;
public sealed class CharaGrowthTreeScene : SceneRoot;
