namespace Halvo;

public sealed class CollectionTopScene : UnbuiltScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from) => new Param(HalvoSceneChanger.From, from);

    public sealed record Param(string fromScene, object? fromSceneParam);
}
