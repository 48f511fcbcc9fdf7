namespace Halvo;

public sealed class CollectionWishboardScene : UnbuiltScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from) => new Param(HalvoSceneChanger.From);

    public sealed record Param(string fromScene);
}
