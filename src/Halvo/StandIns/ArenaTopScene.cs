namespace Halvo;

public sealed class ArenaTopScene : UnbuiltScene
{
    public sealed record Param(string fromScene);
}
