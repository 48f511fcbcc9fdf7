namespace Halvo;

public sealed class CafeTopScene : TeamSearchScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from) => new Param(false, HalvoSceneChanger.From);

    public sealed record Param(bool isBack, string fromScene);
}
