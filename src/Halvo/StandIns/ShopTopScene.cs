namespace Halvo;

public sealed class ShopTopScene : UnbuiltScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from) => new Param(true, HalvoSceneChanger.From);

    public sealed record Param(bool isBack, string fromScene);
}
