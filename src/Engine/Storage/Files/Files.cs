using System;
using System.IO;
using System.Text;

namespace Engine;

/// <summary>The program's folders, as the host's options give them, and safe writing. A host without folders gets its own in the system's temporary one.</summary>
public static class Files
{
    static EngineHost? owner;
    static string? temporary;

    /// <summary>For what must survive.</summary>
    public static string Persistent => Folder(EngineHost.Current.Options.Data, "data");

    /// <summary>For what can be fetched or made again.</summary>
    public static string Cache => Folder(EngineHost.Current.Options.Cache, "cache");

    /// <summary>What came with the program. Read only.</summary>
    public static string Packaged => EngineHost.Current.Options.Content;

    /// <summary>Writes beside the file and then puts the result in its place, so that nobody ever finds half of it.</summary>
    public static void WriteAtomic(string path, ReadOnlySpan<byte> contents, bool ownerOnly = false)
    {
        var draft = $"{path}.{Guid.NewGuid():N}.part";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, BufferSize = 0 };
        if (ownerOnly && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var stream = new FileStream(draft, options))
            {
                stream.Write(contents);
                stream.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite: true);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }

    public static void WriteAtomic(string path, string text, bool ownerOnly = false) =>
        WriteAtomic(path, Encoding.UTF8.GetBytes(text), ownerOnly);

    /// <summary>Called when the host ends.</summary>
    internal static void Clean()
    {
        if (temporary != null && Directory.Exists(temporary)) Directory.Delete(temporary, recursive: true);
        temporary = null;
    }

    static string Folder(string given, string name)
    {
        if (given.Length > 0) return Directory.CreateDirectory(given).FullName;
        if (owner != EngineHost.Current || temporary == null)
        {
            owner = EngineHost.Current;
            temporary = Directory.CreateTempSubdirectory("engine-").FullName;
        }
        return Directory.CreateDirectory(Path.Combine(temporary, name)).FullName;
    }
}
