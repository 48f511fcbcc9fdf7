using System;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;

namespace Engine;

/// <summary>Downloaded bundles on the disk. Only whole, checked files get here; a file's time tells when it was last used.</summary>
public static class BundleCache
{
    static EngineHost? owner;
    static Task cleaning = Task.CompletedTask;

    /// <summary>Seconds after which an unused bundle is thrown away at the next start.</summary>
    public static int Expiration { get; set; } = 150 * 24 * 3600;

    /// <summary>False while old files are being thrown away.</summary>
    public static bool Ready
    {
        get
        {
            if (owner != EngineHost.Current)
            {
                owner = EngineHost.Current;
                var folder = Folder;
                cleaning = Task.Run(() => Clean(folder));
            }
            return cleaning.IsCompleted;
        }
    }

    public static bool Contains(string name, Hash128 key) => File.Exists(PathOf(name, key));

    public static bool MarkAsUsed(string name, Hash128 key)
    {
        try
        {
            File.SetLastWriteTimeUtc(PathOf(name, key), DateTime.UtcNow);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Whether everything could be removed.</summary>
    public static bool Clear()
    {
        var whole = true;
        foreach (var file in Directory.GetFiles(Folder)) whole &= Delete(file);
        return whole;
    }

    internal static string Folder => Directory.CreateDirectory(Path.Combine(Files.Cache, "bundles")).FullName;

    /// <summary>Never a name that a server has sent.</summary>
    internal static string PathOf(string name, Hash128 key) =>
        Path.Combine(Folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{name}\n{key}")).AsSpan(0, 20)));

    internal static bool Delete(string file)
    {
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static void Clean(string folder)
    {
        var oldest = DateTime.UtcNow.AddSeconds(-Expiration);
        foreach (var file in Directory.GetFiles(folder))
        {
            // Drafts of a run that was broken off are of no use after an hour.
            var draft = file.EndsWith(BundleFetch.Draft, StringComparison.Ordinal);
            if (File.GetLastWriteTimeUtc(file) < (draft ? DateTime.UtcNow.AddHours(-1) : oldest)) Delete(file);
        }
    }
}
