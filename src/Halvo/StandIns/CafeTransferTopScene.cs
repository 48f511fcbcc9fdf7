using System;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CafeTransferTopScene : UnbuiltScene
{
    public static bool IsTransferDayLimit() => DateTimeUtil.Now - MyUserData.Instance?.user.teamJoinedAt < TimeSpan.FromDays(1);

    public sealed record Param(object? transferInfo, string fromScene);
}
