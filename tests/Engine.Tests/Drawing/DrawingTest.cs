using System;
using System.IO;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

/// <summary>A host with pictures, a camera that shows 100 pixels to a unit, and means to look at what was drawn.</summary>
public abstract class DrawingTest : HostTest
{
    protected DrawingTest(HostOptions? options = null) : base(options ?? new HostOptions { Width = 200, Height = 100 })
    {
        Assert.Null(Host.GraphicsError);
        Eye = new SceneObject("Eye").Add<Camera>();
        Eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        Eye.HalfHeight = Screen.Height / 200f;
        Eye.ClearColor = Color.Black;
        Camera.Main = Eye;
    }

    protected Camera Eye { get; }

    protected static Texture Plain(Color32 color, int width = 4, int height = 4)
    {
        var pixels = new Pixels(width, height);
        pixels.Data.AsSpan().Fill(color);
        return new Texture(pixels, color.ToString());
    }

    /// <summary>A sprite of one colour; sizes and places in pixels from the middle of the picture.</summary>
    protected static SpriteRenderer Block(Color32 color, float x, float y, float width, float height, int order = 0)
    {
        var block = new SceneObject(color.ToString()).Add<SpriteRenderer>();
        block.Sprite = new Sprite(Plain(color));
        block.Placement.LocalPosition = new Vector3(x, y, 0) / 100;
        block.Placement.LocalScale = new Vector3(width / 4, height / 4, 1);
        block.Order = order;
        return block;
    }

    /// <summary>One frame, then its picture. Kept as a file for looking at when DRAWING_TESTS names a folder.</summary>
    protected Pixels Shoot(string name)
    {
        Host.Step();
        var picture = Host.Capture();
        if (Environment.GetEnvironmentVariable("DRAWING_TESTS") is { Length: > 0 } folder) picture.SavePng(Path.Combine(folder, name + ".png"));
        return picture;
    }

    protected static void AssertColor(Pixels picture, int x, int y, Color32 expected, int tolerance = 2)
    {
        var found = picture[x, y];
        var off = Math.Max(Math.Max(Math.Abs(found.R - expected.R), Math.Abs(found.G - expected.G)), Math.Abs(found.B - expected.B));
        Assert.True(off <= tolerance, $"{x}, {y}: {found} instead of {expected}");
    }
}
