namespace Halvo;

public sealed class UsualItemListScene : UnbuiltScene;
