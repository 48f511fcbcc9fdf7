namespace Halvo;

public sealed class ShopTopScene : UnbuiltScene
{
    public sealed record Param(bool isBack, string fromScene);
}
