using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

/// <summary>Opaque pictures are drawn without blending and those on whole pixels without mixing: nobody may see that.</summary>
public class ShortcutTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0), blue = new(0, 0, 255);

    readonly RawImage shown;
    readonly Texture striped;

    public ShortcutTests() : base(new HostOptions())
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        Block(blue, 0, 0, 1136, 640);
        var pixels = new Pixels(40, 40);
        for (var i = 0; i < pixels.Data.Length; i++) pixels.Data[i] = i % 2 == 0 ? red : Color32.Black;
        striped = new Texture(pixels, "striped", readable: true);
        shown = new SceneObject("Shown", canvas.Object).Add<RawImage>();
        shown.Texture = striped;
        shown.Rect.Size = new Vector2(40, 40);
        // The first frame tells the device about the picture.
        Host.Step();
    }

    [Fact]
    public void WhatLiesBehindShowsAsSoonAsSomethingIsTransparent()
    {
        AssertColor(Shoot("opaque"), 568, 320, red);
        striped.Write(20, 20, 1, 1, [Color32.Clear]);
        AssertColor(Shoot("hole"), 568, 320, blue);
        striped.Write(20, 20, 1, 1, [red]);
        shown.Color = new Color(1, 1, 1, 0.5f);
        AssertColor(Shoot("faint"), 568, 320, new Color32(128, 0, 128));
        shown.Color = Color.White;
        var group = shown.Object.Add<CanvasGroup>();
        group.Alpha = 0.5f;
        AssertColor(Shoot("faint group"), 568, 320, new Color32(128, 0, 128));
    }

    [Theory]
    [InlineData(0, 40, 255)]
    [InlineData(0.5f, 40, 128)]
    [InlineData(0, 20, 128)]
    public void PicturesBetweenPixelsAreMixed(float offset, float size, byte expected)
    {
        shown.Rect.AnchoredPosition = new Vector2(offset, 0);
        shown.Rect.Size = new Vector2(size, size);
        var color = Shoot($"mixed {offset} {size}")[568, 320];
        Assert.InRange(color.R, expected - 3, expected);
    }
}
