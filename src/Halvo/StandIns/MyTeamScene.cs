using Halvo.Models.Data;

namespace Halvo;

public sealed class MyTeamScene : UnbuiltScene, ILinkTarget
{
    public static object? ReadLink(string? text, object? from) =>
        MyUserData.Instance?.team != null ? text : throw new HalvoSceneChangeException("チームに所属していません。", "エラー");
}
