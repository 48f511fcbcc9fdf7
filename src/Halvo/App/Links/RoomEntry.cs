using System;
using Ardun;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The way into any room: the line is opened, a place is asked for, and the line goes again if there is none.</summary>
public static class RoomEntry
{
    public static void Ask(Func<Operation> request, Action<Operation> onPlace, Action<Exception?> onRefused, Action? onNoLine = null)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var channel = HalvoMultiplayerServiceManager.Instance;
        channel.ConnectAsync().OnCompleted(connect =>
        {
            if (!connect.Success)
            {
                wait.Dispose();
                PopupUtil.ShowAlert("エラー", "ソケット接続に失敗しました。");
                onNoLine?.Invoke();
                return;
            }
            var queue = request();
            queue.OnCompleted(_ =>
            {
                wait.Dispose();
                if (queue.Success)
                {
                    onPlace(queue);
                    return;
                }
                channel.DisconnectAsync();
                onRefused(queue.Exception);
            });
        });
    }

    /// <summary>Full, closed, or a number that no room has: all other errors have been told already.</summary>
    public static void Tell(Exception? exception, Action? then = null)
    {
        if (exception != null && ErrorData.GetFromException(exception) is { actionType: Error.ActionType.ApplicationDecide } error) PopupUtil.ShowAlert(error.name, error.message).OnClose(() => then?.Invoke());
    }
}
