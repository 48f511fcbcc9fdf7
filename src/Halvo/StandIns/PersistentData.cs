using System.IO;
using Engine;

namespace Ardun.Data;

public static class PersistentData
{
    static string BaseDirectory => Path.Combine(Files.Persistent, "dbq346j92i8mxqpq");

    /// <summary>Deletes all saved screen states.</summary>
    public static void Clean()
    {
        if (Directory.Exists(BaseDirectory)) Directory.Delete(BaseDirectory, recursive: true);
    }
}
