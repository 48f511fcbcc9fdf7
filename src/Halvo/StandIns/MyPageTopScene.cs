namespace Halvo;

public sealed class MyPageTopScene : SceneRoot;
