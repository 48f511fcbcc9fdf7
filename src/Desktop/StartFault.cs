using System;
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Engine;
using Halvo.Server;

namespace Halvo.Desktop;

/// <summary>The own server could not start. The player learns the reason, and each press of the button tries again.</summary>
static class StartFault
{
    public static string Text(Exception error, string folder) => error switch
    {
        _ when DiskSpace.IsOut(error) => "ディスクの空きが足りないため、\nセーブデータを開けません。\n空きを増やしてから、もう一度お試しください。",
        NewerGame => "もっと新しいバージョンのセーブデータです。\nデータはそのままにしてあります。\n新しいほうのゲームで続けてください。",
        UnauthorizedAccessException => $"セーブデータのフォルダに書き込めません。\n{folder}",
        _ => $"ゲームの準備ができませんでした。\n理由は次のファイルに書いてあります。\n{Path.Combine(folder, "log.txt")}",
    };

    /// <summary>Waits for the button.</summary>
    public static Task Tell(Exception error, string folder, CancellationToken end)
    {
        var pressed = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        MainThread.Post(() => StartNotice.Ask("ゲームを始められません", Text(error, folder), "リトライ", pressed.SetResult));
        return pressed.Task.WaitAsync(end);
    }
}
