using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Engine;

/// <summary>All layouts by path ("Widgets/GenericButton"), read when they are first needed. Screens are found by the name of their file alone.</summary>
public static class Layouts
{
    /// <summary>More than a player needs at a time. Reading one again takes some milliseconds, keeping them all 25 MB.</summary>
    const int MostKept = 160;

    /// <summary>What was needed last stands at the end.</summary>
    static readonly OrderedDictionary<string, Template?> read = [];
    static readonly Dictionary<string, DateTime> times = [];
    // Read by workers, too: replaced as a whole.
    static Dictionary<string, string> files = [], screens = [];
    static readonly HashSet<string> inProgress = [];

    /// <summary>By file.</summary>
    static Dictionary<string, string> texts = [];

    /// <summary>Raised with the path after a changed file was read again for developers.</summary>
    public static event Action<string>? Changed;

    public static IReadOnlyCollection<string> Screens => screens.Keys;

    /// <summary>Opens folders of layout files. Where two have a layout of the same path, the later one counts.</summary>
    public static void Open(params string[] folders)
    {
        read.Clear();
        times.Clear();
        (files, screens, texts) = ([], [], []);
        foreach (var folder in folders)
        {
            if (Directory.Exists(folder)) AddFolder(folder);
            else Log.Error($"There are no layouts in \"{folder}\".");
        }
        Engine.Screens.Source = OfScreen;
    }

    /// <summary>From now on the files may change: a program that runs while it is brought up to date goes on with the layouts that it knows.</summary>
    public static void Keep() => texts = files.Values.ToDictionary(static file => file, File.ReadAllText);

    public static bool Exists(string path) => files.ContainsKey(path);

    /// <summary>As it is written, by its path or the name of a screen; null if there is none. May be called from any thread.</summary>
    internal static string? TextOf(string name) => files.TryGetValue(screens.GetValueOrDefault(name, name), out var file) ? ReadText(file) : null;

    public static IEnumerable<string> All => times.Keys;

    /// <summary>The layout with this path, or null; a broken one is logged with file and line.</summary>
    public static Template? Get(string path)
    {
        if (!read.Remove(path, out var template))
        {
            if (!Exists(path)) return null;
            try
            {
                template = Read(path);
            }
            catch (Exception error) when (error is LayoutException or IOException or UnauthorizedAccessException)
            {
                Log.Error(error.Message);
            }
        }
        read[path] = template;
        if (read.Count > MostKept) read.RemoveAt(0);
        return template;
    }

    /// <summary>Reads a layout afresh for the content build, and names what would only be missed when it is shown. Other errors are thrown.</summary>
    public static IReadOnlyList<LayoutException> Check(string path) => Open(path, LayoutReader.Check);

    static Template Read(string path) => Open(path, LayoutReader.Read);

    static T Open<T>(string path, Func<string, string, string, T> read)
    {
        var file = files[path];
        if (!inProgress.Add(path)) throw new LayoutException(file, 1, "the layout uses itself");
        try
        {
            times[path] = File.GetLastWriteTimeUtc(file);
            return read(path, ReadText(file), ShownName(path, file));
        }
        finally
        {
            inProgress.Remove(path);
        }
    }

    static string ReadText(string file) => texts.GetValueOrDefault(file) ?? File.ReadAllText(file);

    /// <summary>Whether there is a layout of this screen, be it broken or not.</summary>
    internal static bool HasScreen(string name) => screens.ContainsKey(name);

    /// <summary>The layout of a screen by the name of its class.</summary>
    public static Template? OfScreen(string name) => screens.TryGetValue(name, out var path) ? Get(path) : null;

    static void AddFolder(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(folder, file).Replace('\\', '/')[..^".xml".Length];
            files[name] = file;
            times[name] = default;
            screens[name[(name.LastIndexOf('/') + 1)..]] = name;
        }
    }

    /// <summary>"layouts/App/TopScene.xml": the file with its folder, for messages.</summary>
    static string ShownName(string path, string file) => Path.GetFileName(file[..^(path.Length + ".xml".Length + 1)]) + "/" + path + ".xml";

    /// <summary>Looks for changed files. All layouts are read again then, as they use one another.</summary>
    internal static void Poll()
    {
        List<string>? changed = null;
        foreach (var (path, time) in times)
            if (time != default && File.GetLastWriteTimeUtc(files[path]) is var now && now != time && now.Year > 1700) (changed ??= []).Add(path);
        if (changed == null) return;
        read.Clear();
        foreach (var path in changed)
        {
            Get(path);
            if (Changed is { } handlers) Guard.Run(handlers, path);
        }
    }

    internal static void Reset()
    {
        Changed = null;
        read.Clear();
    }
}
