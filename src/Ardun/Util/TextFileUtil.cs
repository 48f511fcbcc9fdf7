using System.IO;
using System.Text;
using Engine;

namespace Ardun.Util;

/// <summary>The client's own files, in two folders that come into being when asked for.</summary>
public static class TextFileUtil
{
    public static string DocumentPath() => Folder("Documents");

    public static string CachePath() => Folder("Caches");

    public static void DeleteDocumentDirectoryFiles() => DeleteFiles(DocumentPath());

    public static void DeleteCacheDirectoryFiles() => DeleteFiles(CachePath());

    public static bool IsExist(string path) => File.Exists(path);

    public static string ReadTextFromCompressFile(string path) => Encoding.UTF8.GetString(CompressUtil.Decompress(File.ReadAllBytes(path)));

    public static void WriteTextToCompressFile(string path, string text) =>
        File.WriteAllBytes(path, CompressUtil.Compress(Encoding.UTF8.GetBytes(text)));

    static string Folder(string name) => Directory.CreateDirectory(Path.Combine(EngineHost.Current.Options.Data, name)).FullName;

    static void DeleteFiles(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder)) File.Delete(file);
    }
}
