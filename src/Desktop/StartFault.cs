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
    /// <summary>The reason in words for the player. The log gets all of it; he is sent there only when it could be written.</summary>
    public static string Explain(Exception error, string folder)
    {
        var isNoted = Note(error, folder);
        return error switch
        {
            _ when DiskSpace.IsOut(error) => "ディスクの空きが足りないため、\nセーブデータを開けません。\n空きを増やしてから、もう一度お試しください。",
            NewerGame => "もっと新しいバージョンのセーブデータです。\nデータはそのままにしてあります。\n新しいほうのゲームで続けてください。",
            _ when !isNoted || error is UnauthorizedAccessException => $"セーブデータのフォルダーに書き込めません。\n{folder}",
            _ => $"ゲームの準備ができませんでした。\n理由は次のファイルに書いてあります。\n{Path.Combine(folder, LogFile.Name)}",
        };
    }

    /// <summary>Waits for the button.</summary>
    public static Task Tell(Exception error, string folder, CancellationToken end)
    {
        var (text, pressed) = (Explain(error, folder), new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously));
        MainThread.Post(() => StartNotice.Ask("ゲームを始められません", text, "リトライ", pressed.SetResult));
        return pressed.Task.WaitAsync(end);
    }

    static bool Note(Exception error, string folder)
    {
        try
        {
            using var log = new LogFile(folder);
            log.Write($"The game could not start: {error}", "", LogKind.Error);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
