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
        // Compositions come with the pictures: here each is a clock that can be on or off.
        LayoutReader.Builders["composition"] = static (place, _) =>
            CompositionBuilder.Build((AfterEffectsAnimation)place.Component!, Composition.Parse("bare", "cut on 0+30 loop\ncut off 29+1 loop"));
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
