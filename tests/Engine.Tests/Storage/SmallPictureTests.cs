using System;
using System.IO;
using System.Linq;
using System.Numerics;
using Engine.Tests.Drawing;
using Xunit;

namespace Engine.Tests.Storage;

public class SmallPictureTests : DrawingTest
{
    public SmallPictureTests() : base(new HostOptions { Width = 200, Height = 100, Content = Write() })
    {
    }

    /// <summary>Whether nobody needs these pictures. They may still be on their way to the device, which a busy machine takes longer for.</summary>
    bool GivesUp(params Texture[] pictures)
    {
        Frames(5);
        return Host.StepUntil(() =>
        {
            Host.RaiseLowMemory();
            return pictures.All(picture => picture.IsAway);
        });
    }

    /// <summary>Rows of white and black, one pixel high: whoever skips rows gets one of them instead of grey.</summary>
    static string Write()
    {
        var folder = Directory.CreateTempSubdirectory("small-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        byte[] pixels = [.. Enumerable.Range(0, 128 * 128).SelectMany(i => Enumerable.Repeat(i / 128 % 2 == 0 ? (byte)255 : (byte)0, 3).Append((byte)255))];
        using var writer = new PackWriter(Path.Combine(folder, "builtin.pack"));
        writer.Add("stripes.png", PackKind.Picture, PackBlob.Plain(pixels), new(128, 128));
        writer.Add("fine.png", PackKind.Picture, PackBlob.Picture(pixels, 128), new(64, 64) { Density = 2 });
        writer.Finish();
        return folder;
    }

    [Fact]
    public void A_stored_picture_stays_smooth_when_it_is_shown_small()
    {
        var shown = new SceneObject("Shown").Add<SpriteRenderer>();
        shown.Sprite = Assets.Load<Sprite>("stripes");
        shown.Placement.LocalScale = new Vector3(0.22f, 0.22f, 1);
        var picture = Shoot("stripes");
        for (var y = 40; y < 60; y++) AssertColor(picture, 100, y, new Color32(127, 127, 127), tolerance: 4);
    }

    [Fact]
    public void The_device_has_smaller_sizes_from_the_moment_in_which_one_is_shown()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var shown = new SceneObject("Shown", canvas.Object).Add<Image>();
        shown.Sprite = Assets.Load<Sprite>("stripes");
        shown.Rect.Size = new Vector2(128 / canvas.ScaleFactor);
        var large = Shoot("large stripes");
        Assert.True(Math.Abs(large[100, 50].R - large[100, 51].R) == 255);
        Assert.False(shown.Sprite!.Texture.Page.HasSmaller);

        shown.Rect.Size = new Vector2(28 / canvas.ScaleFactor);
        var small = Shoot("small stripes");
        for (var y = 40; y < 60; y++) AssertColor(small, 100, y, new Color32(127, 127, 127), tolerance: 4);
        Assert.True(shown.Sprite.Texture.Page.HasSmaller);
    }

    [Fact]
    public void Only_what_can_be_seen_needs_its_picture()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var shown = new SceneObject("Shown", canvas.Object).Add<Image>();
        shown.Sprite = Assets.Load<Sprite>("stripes");
        shown.Rect.Size = new Vector2(128 / canvas.ScaleFactor);
        foreach (var (color, width) in new[] { (Color.White.WithAlpha(0), 1), (Color.White, 0) })
        {
            (shown.Color, shown.Placement.LocalScale) = (color, new Vector3(width, 1, 1));
            Assert.True(GivesUp(shown.Sprite!.Texture));
        }
        shown.Placement.LocalScale = Vector3.One;
        var seen = Shoot("seen");
        Assert.Equal(255, Math.Abs(seen[100, 50].R - seen[100, 51].R));
    }

    [Fact]
    public void What_lies_below_a_whole_screen_is_drawn_again_as_soon_as_it_shows()
    {
        var hidden = new SceneObject("Hidden").Add<SpriteRenderer>();
        hidden.Sprite = Assets.Load<Sprite>("stripes");
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        (canvas.Mode, canvas.Camera, canvas.Order) = (CanvasMode.Camera, Eye, 1);
        var (below, cover) = (new SceneObject("Below", canvas.Object).Add<Image>(), new SceneObject("Cover", canvas.Object).Add<Image>());
        below.Sprite = Assets.Load<Sprite>("fine");
        cover.Rect.Size = new Vector2(4000, 4000);
        (cover.Plain, cover.IsBackdrop, cover.Color) = (true, true, Color.White);
        Texture[] pictures = [hidden.Sprite!.Texture, below.Sprite!.Texture];
        Assert.True(GivesUp(pictures));
        AssertColor(Shoot("covered"), 100, 50, Color32.White);
        foreach (var change in new Action[] { () => cover.Color = Color.White.WithAlpha(0.5f), () => cover.Rect.Size = new Vector2(10, 10), () => cover.Placement.LocalAngles = new Vector3(0, 0, 20) })
        {
            (cover.Color, cover.Rect.Size, cover.Placement.LocalAngles) = (Color.White, new Vector2(4000, 4000), default);
            Assert.True(GivesUp(pictures));
            change();
            Frames(1);
            Assert.DoesNotContain(pictures, picture => picture.IsAway);
        }
    }

    [Fact]
    public void A_picture_is_as_fine_as_the_window()
    {
        new SceneObject("Shown").Add<SpriteRenderer>().Sprite = Assets.Load<Sprite>("fine");
        var drawn = new RenderTexture(10, 10);
        AssertColor(Shoot("small"), 100, 50, new Color32(127, 127, 127), tolerance: 4);
        Assert.False(drawn.FollowWindow());

        Host.Resize(400, 200);
        Frames(10);
        var large = Shoot("large");
        for (var y = 80; y < 120; y++) AssertColor(large, 200, y, y % 2 == 0 ? Color32.Black : Color32.White);
        Assert.True(drawn.FollowWindow());
        Assert.Equal(20, drawn.Read().Width);

        Host.Resize(200, 100);
        Frames(10);
        AssertColor(Shoot("small again"), 100, 50, new Color32(127, 127, 127), tolerance: 4);
    }
}
