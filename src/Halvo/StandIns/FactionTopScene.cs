using Halvo.Models.Data;

namespace Halvo;

public sealed class FactionTopScene : UnbuiltScene, ILinkTarget
{
    public enum DisplayView { BattleList = 1, Vote = 7 }

    public static object ReadLink(string? text, object? from) => new Param(default, null, HalvoSceneChanger.From);

    public sealed record Param(DisplayView displayView, FactionTopInfoResponse? response, string fromScene);
}
