using System.Collections.Generic;

namespace Engine;

public sealed record HostOptions
{
    public int Width { get; init; } = 1136;

    public int Height { get; init; } = 640;

    /// <summary>A real window in real time; otherwise the host is stepped by hand.</summary>
    public bool Window { get; init; }

    /// <summary>Size of the window in its own pixels, if it differs from the stage.</summary>
    public (int Width, int Height)? WindowSize { get; init; }

    public string Title { get; init; } = "";

    /// <summary>Draw pictures at all; without it, a headless host has no graphics device.</summary>
    public bool Graphics { get; init; } = true;

    /// <summary>Folder of the built content.</summary>
    public string Content { get; init; } = "";

    /// <summary>Screens and assets that are wanted first: they are read while the window opens.</summary>
    public IReadOnlyList<string> First { get; init; } = [];

    /// <summary>Folder for what the program keeps: preferences, files, logs.</summary>
    public string Data { get; init; } = "";

    /// <summary>Folder for what can be fetched again.</summary>
    public string Cache { get; init; } = "";

    /// <summary>Read changed layout files again while running.</summary>
    public bool Development { get; init; }
}
