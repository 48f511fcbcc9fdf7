namespace Halvo;

public sealed class CafeTopScene : UnbuiltScene;
