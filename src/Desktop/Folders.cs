using System;
using System.IO;

namespace Halvo.Desktop;

/// <summary>Where the program finds its content: beside itself when delivered, in the repository while it is developed.</summary>
public static class Folders
{
    /// <summary>The repository, if the program runs inside it.</summary>
    public static string? Repository { get; } = FindRepository();

    public static string Content { get; } = Repository != null
        ? Path.Combine(Repository, "artifacts", "content")
        : Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>In the repository the layout files themselves, so that a change shows at once.</summary>
    public static string Layouts { get; } = Path.Combine(Repository != null ? Path.Combine(Repository, "content") : Content, "layouts");

    static string? FindRepository()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Halvo.slnx"))) return folder.FullName;
        return null;
    }
}
