namespace Halvo;

public sealed class ArenaTopScene : UnbuiltScene, ILinkTarget
{
    public enum Mode { Top = 0, Exhibition = 1 }

    public static object ReadLink(string? text, object? from) => new Param(HalvoSceneChanger.From);

    public sealed record Param(string fromScene);
}
