namespace Halvo;

public sealed class CharaTopScene : UnbuiltScene;
