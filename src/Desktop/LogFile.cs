using System;
using System.IO;
using Ardun.Diagnostics;
using Engine;

namespace Halvo.Desktop;

/// <summary>The program's own log in the data folder. Begins anew when it has grown large.</summary>
internal sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";

    const long Largest = 4 << 20;

    readonly StreamWriter writer;

    public LogFile(string folder)
    {
        var path = Path.Combine(folder, Name);
        var keep = File.Exists(path) && new FileInfo(path).Length < Largest;
        // A second game on the same folder writes into the same file.
        writer = new StreamWriter(new FileStream(path, keep ? FileMode.Append : FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        OwnFolder.Close(path);
    }

    public void Write(string text, string stack, LogKind kind)
    {
        lock (writer)
        {
            try
            {
                writer.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {kind}: {text}");
                if (stack.Length > 0 && kind >= LogKind.Error) writer.WriteLine(stack);
            }
            catch (Exception error) when (error is IOException or ObjectDisposedException)
            {
                // The disk is full, or the game has ended: the log is no reason to fail.
            }
        }
    }

    /// <summary>What the game itself logs.</summary>
    public void Write(string text, string stack, LogType type) => Write(text, stack, type switch
    {
        LogType.Log => LogKind.Info,
        LogType.Warning => LogKind.Warning,
        LogType.Exception => LogKind.Exception,
        _ => LogKind.Error,
    });

    public void Dispose()
    {
        lock (writer)
            try
            {
                writer.Dispose();
            }
            catch (IOException)
            {
                // What a full disk did not take is lost.
            }
    }
}
