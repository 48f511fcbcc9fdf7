namespace Halvo;

public sealed class CollectionWishboardScene : UnbuiltScene
{
    public sealed record Param(string fromScene);
}
