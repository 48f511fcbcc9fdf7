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
