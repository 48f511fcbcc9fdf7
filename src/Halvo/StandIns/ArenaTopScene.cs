namespace Halvo;

public sealed class ArenaTopScene : UnbuiltScene
{
    public enum Mode { Top = 0, Exhibition = 1 }

    public sealed record Param(string fromScene);
}
