namespace Halvo;

public sealed class GachaTopScene : UnbuiltScene;
