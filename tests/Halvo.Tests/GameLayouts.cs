using System;
using System.IO;
using Engine;

namespace Halvo.Tests;

/// <summary>The layouts of the game, without any picture.</summary>
public static class GameLayouts
{
    public static void Open()
    {
        LayoutTypes.Register(typeof(ButtonBase).Assembly);
        LayoutTypes.Register(typeof(GameLayouts).Assembly);
        Halvo.App.GameTextStyles.Set();
        Layouts.Open(Path.Combine(Content, "layouts"));
    }

    /// <summary>The folder that the content is built from.</summary>
    public static string Content { get; } = Find();

    static string Find()
    {
        var place = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(place.FullName, "Halvo.slnx"))) place = place.Parent!;
        return Path.Combine(place.FullName, "content");
    }
}
