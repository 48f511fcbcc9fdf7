using System;
using System.Diagnostics;
using System.IO;

namespace Engine.Tests.Ui;

/// <summary>The fonts of the game, from the packages that the content build takes them from.</summary>
static class TestFonts
{
    static readonly Lazy<string> folder = new(FindFolder);

    public static Font Text => Load("m-plus-rounded-1c/800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf");

    public static Font Heavy => Load("m-plus-rounded-1c/900Black/MPLUSRounded1c_900Black.ttf");

    public static Font Display => Load("dela-gothic-one/400Regular/DelaGothicOne_400Regular.ttf");

    static Font Load(string file) => Font.Load(Path.Combine(folder.Value, file)) ?? throw new FileNotFoundException(file);

    static string FindFolder()
    {
        var place = new DirectoryInfo(AppContext.BaseDirectory);
        while (place != null && !File.Exists(Path.Combine(place.FullName, "Halvo.slnx"))) place = place.Parent;
        var content = Path.Combine(place?.FullName ?? throw new DirectoryNotFoundException("the repository"), "content");
        var fonts = Path.Combine(content, "node_modules", "@expo-google-fonts");
        if (Directory.Exists(fonts)) return fonts;
        using var npm = Process.Start(new ProcessStartInfo("npm", "ci --ignore-scripts") { WorkingDirectory = content })!;
        npm.WaitForExit();
        return fonts;
    }
}
