namespace Halvo;

public sealed class ArenaTopScene : UnbuiltScene;
