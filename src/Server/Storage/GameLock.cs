using System;
using System.IO;

namespace Halvo.Server;

/// <summary>Tells other copies of the program that a game is open in this folder, before they touch anything in it.</summary>
static class GameLock
{
    const string Name = "game.lock";

    public static FileStream Take(string folder)
    {
        var path = Path.Combine(folder, Name);
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.ReadWrite, Share = FileShare.None };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            return new FileStream(path, options);
        }
        catch (IOException e) when (e.GetType() == typeof(IOException) && File.Exists(path) && !DiskSpace.IsOut(e))
        {
            throw new GameInUse(path, e);
        }
    }
}
