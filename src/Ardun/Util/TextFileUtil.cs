using System.IO;
using System.Text;
using Engine;

namespace Ardun.Util;

/// <summary>The client's own files, in two folders that come into being when asked for.</summary>
public static class TextFileUtil
{
    public static string DocumentPath() => Directory.CreateDirectory(Path.Combine(Files.Persistent, "Documents")).FullName;

    public static string CachePath() => Directory.CreateDirectory(Path.Combine(Files.Cache, "Caches")).FullName;

    public static void DeleteDocumentDirectoryFiles() => DeleteFiles(DocumentPath());

    public static void DeleteCacheDirectoryFiles() => DeleteFiles(CachePath());

    public static bool IsExist(string path) => File.Exists(path);

    public static string ReadTextFromCompressFile(string path) => Encoding.UTF8.GetString(CompressUtil.Decompress(File.ReadAllBytes(path)));

    /// <summary>Such a file may hold the login token: only its owner can read it.</summary>
    public static void WriteTextToCompressFile(string path, string text) =>
        Files.WriteAtomic(path, CompressUtil.Compress(Encoding.UTF8.GetBytes(text)), ownerOnly: true);

    static void DeleteFiles(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder)) File.Delete(file);
    }
}
