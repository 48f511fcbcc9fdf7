using System;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Threading;
using Engine.Tests.Drawing;
using Xunit;

namespace Engine.Tests.Storage;

public class ForesightTests : DrawingTest
{
    const int Side = 1024;

    public ForesightTests() : base(new HostOptions { Width = 200, Height = 200, Content = Write() })
    {
    }

    /// <summary>Red above, blue below, and a layout that names it among other things.</summary>
    static string Write()
    {
        var folder = Directory.CreateTempSubdirectory("ahead-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        byte[] pixels = [.. Enumerable.Range(0, Side * Side).SelectMany(static i => i < Side * Side / 2 ? new byte[] { 255, 0, 0, 255 } : [0, 0, 255, 255])];
        using var writer = new PackWriter(Path.Combine(folder, "builtin.pack"));
        writer.Add("App/flag.png", PackKind.Picture, PackBlob.Plain(pixels), new(Side, Side));
        writer.Finish();
        Directory.CreateDirectory(Path.Combine(folder, "layouts/App"));
        File.WriteAllText(Path.Combine(folder, "layouts/App/Mast.xml"), """<Rect size="3,4"><Image sprite="App/flag"/></Rect>""");
        File.WriteAllText(Path.Combine(folder, "layouts/App/HarbourScene.xml"), """<Rect><Use template="App/Mast"/></Rect>""");
        Engine.Layouts.Open(Path.Combine(folder, "layouts"));
        return folder;
    }

    [Fact]
    public void A_picture_that_was_read_and_sent_ahead_in_pieces_is_whole()
    {
        Assets.Foresee("HarbourScene");
        // The device gets it before anybody has asked for it.
        Assert.True(SpinWait.SpinUntil(static () => !TexturePage.Waiting.IsEmpty, TimeSpan.FromSeconds(10)));
        for (var i = 0; i < 100 && !TexturePage.Waiting.IsEmpty; i++) Host.Step();
        Assert.Empty(TexturePage.Waiting);
        var shown = new SceneObject("Shown").Add<SpriteRenderer>();
        shown.Sprite = Assets.Load<Sprite>("App/flag");
        shown.Placement.LocalScale = new Vector3(0.19f, 0.19f, 1);
        var picture = Shoot("flag");
        AssertColor(picture, 100, 170, new Color32(255, 0, 0), tolerance: 2);
        AssertColor(picture, 100, 30, new Color32(0, 0, 255), tolerance: 2);
        Assert.Null(shown.Sprite!.Texture.Page.Arrived);
    }

    [Fact]
    public void A_picture_that_is_loaded_and_not_shown_stays_away_from_the_device()
    {
        var load = Assets.LoadAsync<Sprite>("App/flag");
        Host.StepUntil(() => load.Done, seconds: 1000);
        var page = load.Result!.Texture.Page;
        Assert.True(SpinWait.SpinUntil(static () => !TexturePage.Waiting.IsEmpty, TimeSpan.FromSeconds(10)));
        Frames(100);
        Assert.Equal(0u, page.Handle);
        Assert.False(page.Store!.IsBegun);
        var shown = new SceneObject("Shown").Add<SpriteRenderer>();
        shown.Sprite = load.Result;
        shown.Placement.LocalScale = new Vector3(0.19f, 0.19f, 1);
        AssertColor(Shoot("late"), 100, 170, new Color32(255, 0, 0), tolerance: 2);
    }

    [Fact]
    public void A_picture_out_of_sight_leaves_the_device_when_memory_is_short_and_comes_back()
    {
        var shown = new SceneObject("Shown").Add<SpriteRenderer>();
        shown.Sprite = Assets.Load<Sprite>("App/flag");
        shown.Placement.LocalScale = new Vector3(0.19f, 0.19f, 1);
        var page = shown.Sprite!.Texture.Page;
        Frames(3);
        Host.RaiseLowMemory();
        Assert.NotEqual(0u, page.Handle);
        shown.Enabled = false;
        Frames(5);
        Host.RaiseLowMemory();
        Assert.Equal(0u, page.Handle);
        shown.Enabled = true;
        var picture = Shoot("again");
        AssertColor(picture, 100, 170, new Color32(255, 0, 0), tolerance: 2);
        AssertColor(picture, 100, 30, new Color32(0, 0, 255), tolerance: 2);
    }
}
