/*
 * Checks that large pictures appear in the first frame that shows them and that their memory goes
 * back when they are unloaded on the way. Write makes a pack of plain grey pictures, so one pixel
 * of a shot tells which picture was drawn. Cases run with the carrier thread or, with Carrier set
 * to null, without it.
 */
using System;
using System.IO;
using System.Linq;
using Engine.Tests.Drawing;
using Xunit;

namespace Engine.Tests.Storage;

/// <summary>Large pictures, which another thread takes to the device where the processor draws; elsewhere the main thread does.</summary>
public class CarriedPictureTests : DrawingTest
{
    const int Side = 512, Count = 6;

    /// <summary>
    /// Remembered so that Dispose can put it back before the host is taken down, even after a test
    /// has set it to null.
    /// </summary>
    readonly TextureCarrier? carrier;

    public CarriedPictureTests() : base(new HostOptions { Width = 200, Height = 100, Content = Write() }) => carrier = Host.Graphics!.Carrier;

    public override void Dispose()
    {
        Host.Graphics!.Carrier = carrier;
        base.Dispose();
    }

    /// <summary>Each in a grey of its own.</summary>
    static string Write()
    {
        var folder = Directory.CreateTempSubdirectory("carried-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        using var writer = new PackWriter(Path.Combine(folder, "builtin.pack"));
        for (var i = 0; i < Count; i++)
        {
            var grey = Grey(i);
            byte[] pixels = [.. Enumerable.Range(0, Side * Side).SelectMany(_ => new[] { grey, grey, grey, byte.MaxValue })];
            writer.Add($"{i}.png", PackKind.Picture, PackBlob.Plain(pixels), new(Side, Side));
        }
        writer.Finish();
        return folder;
    }

    /// <summary>
    /// Gives 40, 70, 100 and so on up to 190 for the six pictures; from picture 8 on the sum would
    /// pass 255 and wrap.
    /// </summary>
    static byte Grey(int picture) => (byte)(40 + 30 * picture);

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(3, true)]
    [InlineData(0, false)]
    [InlineData(3, false)]
    public void It_is_there_in_the_first_frame_that_shows_it(int framesAhead, bool isCarried)
    {
        if (!isCarried) Host.Graphics!.Carrier = null;
        var shown = new SceneObject("Shown").Add<SpriteRenderer>();
        for (var i = 0; i < Count; i++)
        {
            var sprite = Assets.Load<Sprite>($"{i}")!;
            // With 0 frames ahead nothing is read early, and the shot itself has to wait for the
            // pixels.
            if (framesAhead > 0) sprite.Texture.ReadAhead();
            Frames(framesAhead);
            shown.Sprite = sprite;
            AssertColor(Shoot($"grey {i}"), 100, 50, new Color32(Grey(i), Grey(i), Grey(i)));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_may_be_given_up_on_its_way(bool isCarried)
    {
        if (!isCarried) Host.Graphics!.Carrier = null;
        Frames(3);
        var before = Host.PictureBytes;
        for (var i = 0; i < 5 * Count; i++)
        {
            var sprite = Assets.Load<Sprite>($"{i % Count}")!;
            sprite.Texture.ReadAhead(isDrawn: true);
            // Waits 0, 1 or 2 frames in turn, so that unloading meets pictures at different stages
            // of their way.
            Frames(i % 3);
            Assets.Unload(sprite);
        }
        // A picture has 512 x 512 pixels of 4 bytes, 1,048,576 in all. The limit is a quarter of
        // that, so a single one left behind in full fails the test; stepping leaves time for bytes
        // that are freed late.
        Assert.True(Host.StepUntil(() => Host.PictureBytes < before + Side * Side), $"{Host.PictureBytes - before} bytes stay");
    }
}
