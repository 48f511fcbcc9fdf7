using System;
using System.IO;
using Xunit;

namespace Engine.Tests.Storage;

public class PreferencesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("preferences-").FullName;

    EngineHost Start() => new(new HostOptions { Graphics = false, Data = folder });

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void They_survive_a_restart_and_keep_their_kind()
    {
        using (Start())
        {
            Preferences.Set("count", int.MinValue);
            Preferences.Set("name", "名前 \"x\"");
            Preferences.Set("number as text", "12");
            Preferences.Set("gone", 1);
            Preferences.Delete("gone");
        }
        using (Start())
        {
            Assert.Equal((int.MinValue, "名前 \"x\"", "12"), (Preferences.GetInt("count"), Preferences.GetText("name"), Preferences.GetText("number as text")));
            Assert.Equal(("none", 5, 6), (Preferences.GetText("count", "none"), Preferences.GetInt("number as text", 5), Preferences.GetInt("gone", 6)));
            Assert.True(Preferences.Has("name"));
            Assert.False(Preferences.Has("gone"));
            Preferences.DeleteAll();
        }
        using (Start()) Assert.False(Preferences.Has("name"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "preferences.json")));
        Assert.Single(Directory.GetFiles(folder));
    }

    /// <summary>Two copies of the program run on one folder. Each writes only what was changed in it.</summary>
    [Fact]
    public void What_another_program_has_set_stays()
    {
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, """{ "volume": 5, "old": 1 }""");
        using (Start())
        {
            Assert.Equal(5, Preferences.GetInt("volume"));
            File.WriteAllText(path, """{ "volume": 3, "theirs": "x" }""");
            Preferences.Set("mine", 1);
            Preferences.Save();
            Assert.Equal((3, 0), (Preferences.GetInt("volume"), Preferences.GetInt("old")));
            File.WriteAllText(path, """{ "volume": 4, "theirs": "x", "mine": 1 }""");
            Preferences.Set("mine", 2);
            Preferences.Refresh();
            Assert.Equal((4, 2), (Preferences.GetInt("volume"), Preferences.GetInt("mine")));
        }
        using (Start()) Assert.Equal((4, "x", 2), (Preferences.GetInt("volume"), Preferences.GetText("theirs"), Preferences.GetInt("mine")));
    }

    [Fact]
    public void A_damaged_file_is_kept_aside()
    {
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{\"name\":");
        using (Start())
        {
            Assert.Equal("new", Preferences.GetText("name", "new"));
            Preferences.Set("name", "x");
        }
        using (Start()) Assert.Equal("x", Preferences.GetText("name"));
        Assert.Equal("{\"name\":", File.ReadAllText(Path.Combine(folder, "preferences.json.damaged")));
    }
}
