using System.Linq;
using System;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

public sealed class EventPageTabScene : UnbuiltScene, ILinkTarget
{
    /// <summary>The text is the event's number, or a list that names it among other things.</summary>
    public static object ReadLink(string? text, object? from)
    {
        const string name = "event_id=";
        var number = (text ?? "").Split(',').FirstOrDefault(part => part.StartsWith(name, StringComparison.Ordinal))?[name.Length..] ?? text;
        var page = EventMasterData.Get(HalvoSceneChanger.ReadNumber(number, "イベント")) ?? throw new HalvoSceneChangeException("対象のイベントは存在しません。", "エラー");
        return page.IsOpen() || page.IsTeaserOpen()
            ? new Param(text, HalvoSceneChanger.From, from, null)
            : throw new HalvoSceneChangeException(ErrorData.Get((int)ErrorData.ErrorId.EventOutOfDate, "").message, HalvoSceneChanger.Ended);
    }

    public sealed record Param(string? paramStr, string fromScene, object? fromSceneParam, Action? onCompleteCancelLoading);
}
