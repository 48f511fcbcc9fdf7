namespace Halvo;
public sealed class CharaStatusScene : SceneRoot;
