using System.Collections.Generic;
using System.IO;
using System.Text;
using Engine;

namespace Ardun.Util;

/// <summary>The client's own files, in two folders that come into being when asked for. What cannot be found is logged and read as nothing.</summary>
public static class TextFileUtil
{
    public static string DocumentPath() => Directory.CreateDirectory(Path.Combine(Files.Persistent, "Documents")).FullName;

    public static string CachePath() => Directory.CreateDirectory(Path.Combine(Files.Cache, "Caches")).FullName;

    public static void DeleteDocumentDirectoryFiles() => DeleteFiles(DocumentPath());

    public static void DeleteCacheDirectoryFiles() => DeleteFiles(CachePath());

    public static bool IsExist(string path) => File.Exists(path);

    public static string ReadTextFromCompressFile(string path) => Encoding.UTF8.GetString(CompressUtil.ReadFromCompressedFile(path));

    public static void WriteTextToCompressFile(string path, string text) => CompressUtil.WriteToCompressedFile(path, Encoding.UTF8.GetBytes(text));

    public static void WriteTextToCompressFile(string path, object data) => CompressUtil.WriteToCompressedFile(path, data);

    /// <summary>False if there is one already.</summary>
    public static bool CreateNewFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (File.Exists(path)) return false;
        File.Create(path).Dispose();
        return true;
    }

    public static List<string>? ReadFromTextObject(TextAsset? text)
    {
        if (text != null) return Lines(text.Text);
        Debug.LogError("The text to read is missing.");
        return null;
    }

    public static List<string>? ReadFromResources(string path) => ReadAllFromResource(path) is { } text ? Lines(text) : null;

    /// <param name="relativePath">Below the folder for what must survive.</param>
    public static List<string>? ReadFromFile(string relativePath) => ReadAllFromFile(InPersistent(relativePath)) is { } text ? Lines(text) : null;

    public static void WriteToFile(string relativePath, IEnumerable<string> lines) => File.WriteAllLines(InPersistent(relativePath), lines);

    public static string? ReadAllFromFile(string path)
    {
        if (File.Exists(path)) return File.ReadAllText(path);
        Log.Info(path + " not found or not readable");
        return null;
    }

    public static void WriteAllToFile(string path, string text) => Files.WriteAtomic(path, text);

    public static string? ReadAllFromResource(string path)
    {
        if (Engine.Assets.Load<TextAsset>(path) is { } found) return found.Text;
        Log.Info(path + " not found");
        return null;
    }

    static string InPersistent(string relativePath) => $"{Files.Persistent}/{relativePath}";

    static List<string> Lines(string text)
    {
        var lines = new List<string>();
        using var reader = new StringReader(text);
        while (reader.ReadLine() is { } line) lines.Add(line);
        return lines;
    }

    static void DeleteFiles(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder)) File.Delete(file);
    }
}
