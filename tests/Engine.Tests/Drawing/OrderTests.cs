using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

/// <summary>One order space for everything that a camera sees.</summary>
public class OrderTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0), green = new(0, 255, 0), blue = new(0, 0, 255), yellow = new(255, 255, 0);

    [Fact]
    public void OrderThenDistanceThenTree()
    {
        // Columns at x -75, -25, 25, 75 each hold two pieces; the second named must win.
        Block(red, -75, 0, 40, 40, order: 1);
        Block(green, -75, 0, 20, 20, order: 2).Placement.Move(new Vector3(0, 0, 5));
        Block(green, -25, 0, 20, 20).Placement.Move(new Vector3(0, 0, -1));
        Block(red, -25, 0, 40, 40);
        Block(red, 25, 0, 40, 40);
        Block(green, 25, 0, 20, 20);
        var pair = new SceneObject("Pair");
        var top = Block(green, 75, 0, 20, 20);
        top.Object.SetParent(pair);
        Block(red, 75, 0, 40, 40).Object.SetParent(pair);
        var picture = Shoot("order");
        for (var x = 25; x < 200; x += 50) AssertColor(picture, x, 50, x == 175 ? red : green);
        top.Object.MoveToFront();
        AssertColor(Shoot("order moved"), 175, 50, green);
    }

    [Fact]
    public void CanvasesSpritesAndLinesShareOneOrder()
    {
        var low = MakeCanvas(CanvasMode.Camera, 1, red, 0, 0, 180, 80);
        Block(green, 0, 0, 120, 60, order: 2);
        MakeCanvas(CanvasMode.World, 3, blue, 0, 0, 80, 40);
        var line = new SceneObject("Line").Add<LineRenderer>();
        line.SetPoints([new(-0.3f, 0, 0), new(0.3f, 0, 0)]);
        (line.Order, line.Width, line.Color) = (4, 0.2f, yellow);
        var picture = Shoot("mixed");
        AssertColor(picture, 15, 50, red);
        AssertColor(picture, 45, 50, green);
        AssertColor(picture, 65, 50, blue);
        AssertColor(picture, 100, 50, yellow);
        AssertColor(picture, 100, 35, blue);
        low.Order = 5;
        AssertColor(Shoot("mixed turned"), 100, 50, red);
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(3, 97)]
    public void ThroughATextureTheSamePictureAppears(int lowestRow, int highestRow)
    {
        Block(new Color32(255, 0, 0, 128), -20, 0, 80, 60).Placement.LocalAngles = new Vector3(0, 0, 30);
        Block(new Color32(0, 0, 255, 128), 20, 0, 80, 60, order: 1);
        Block(new Color32(255, 255, 255, 64), 0, 20, 60, 20, order: 2);
        var direct = Shoot("direct");

        var texture = new RenderTexture(200, 100);
        // Nothing stands outside of these rows.
        texture.Narrow(lowestRow, highestRow);
        Eye.Target = texture;
        Eye.ClearColor = Color.Clear;
        foreach (var block in World.FindAll<SpriteRenderer>()) block.Object.Layer = "Stage";
        Eye.Layers = ["Stage"];
        var second = new SceneObject("Second").Add<Camera>();
        second.Placement.LocalPosition = new Vector3(0, 0, -10);
        (second.HalfHeight, second.ClearColor, second.Layers) = (0.5f, Color.Black, ["Copy"]);
        var copy = new SceneObject("Copy") { Layer = "Copy" }.Add<SpriteRenderer>();
        copy.Sprite = new Sprite(texture);
        var through = Shoot("through a texture");
        for (var i = 0; i < direct.Data.Length; i++)
        {
            var (a, b) = (direct.Data[i], through.Data[i]);
            Assert.True(System.Math.Abs(a.R - b.R) + System.Math.Abs(a.G - b.G) + System.Math.Abs(a.B - b.B) <= 6, $"pixel {i % 200}, {i / 200}: {a} and {b}");
        }
    }

    [Fact]
    public void WhatACameraHandlerMovesIsMovedForTheNextCamera()
    {
        var map = MakeCanvas(CanvasMode.World, 0, red, 0, 0, 60, 60);
        var texture = new RenderTexture(200, 100);
        var first = new SceneObject("First").Add<Camera>();
        first.Placement.LocalPosition = new Vector3(0, 0, -10);
        (first.HalfHeight, first.ClearColor, first.Target) = (0.5f, Color.Clear, texture);
        Camera.Rendered += camera => map.Rect.AnchoredPosition = new Vector2(camera == first ? 1000 : 0, 0);
        var window = Shoot("window");
        AssertColor(window, 100, 50, Color32.Black);
        Assert.Equal(red, texture.Read()[100, 50]);
        Assert.Equal(0, texture.Read()[5, 5].A);
    }

    [Fact]
    public void FarAwayAndBehindNothingShows()
    {
        Block(red, 0, 0, 40, 40).Placement.LocalPosition = new Vector3(0, 0, -1e10f);
        Block(red, 0, 0, 40, 40).Placement.LocalPosition = new Vector3(0, 0, -10.1f);
        AssertColor(Shoot("behind"), 100, 50, Color32.Black);
    }

    static Canvas MakeCanvas(CanvasMode mode, int order, Color32 color, float x, float y, float width, float height)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Mode = mode;
        canvas.Order = order;
        if (mode == CanvasMode.World) canvas.Rect.LocalScale = new Vector3(0.01f);
        else canvas.Object.Add<CanvasScaler>().ReferenceSize = new Vector2(200, 100);
        canvas.Rect.AnchoredPosition = new Vector2(x, y) / 100;
        var image = new SceneObject("Image", canvas.Object).Add<Image>();
        image.Sprite = new Sprite(Plain(color));
        image.Rect.SizeDelta = new Vector2(width, height);
        return canvas;
    }
}
