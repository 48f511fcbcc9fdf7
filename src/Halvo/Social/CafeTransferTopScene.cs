using System;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CafeTransferTopScene : TeamSearchScene, ILinkTarget
{
    public static bool IsTransferDayLimit() => DateTimeUtil.Now - MyUserData.Instance?.user.teamJoinedAt < TimeSpan.FromDays(1);

    public static object ReadLink(string? text, object? from) => new Param(null, HalvoSceneChanger.From);

    public sealed record Param(object? transferInfo, string fromScene);
}
