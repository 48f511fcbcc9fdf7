namespace Halvo;

public sealed class CafeTopScene : UnbuiltScene
{
    public sealed record Param(bool isBack, string fromScene);
}
