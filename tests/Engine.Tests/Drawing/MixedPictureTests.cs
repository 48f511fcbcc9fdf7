using System;
using System.IO;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

/// <summary>
/// Half transparent things of every kind, each over the edge of the next: canvases, sprites, a skeleton, a line, a text and
/// particles with mixed orders. The picture was checked by eye; DRAWING_TESTS saves what a run draws.
/// </summary>
public class MixedPictureTests : DrawingTest
{
    static readonly Color32 red = new(231, 24, 88, 200), blue = new(30, 123, 224, 200), yellow = new(255, 210, 31, 200), green = new(14, 159, 122, 200), white = new(255, 251, 239, 200);

    public MixedPictureTests()
    {
        // Made in another order than the one in which they cover one another.
        Canvas(5, new Vector2(40, 12), red, 24).Rect.LocalAngles = new Vector3(0, 0, 20);
        Block(blue, 10, -8, 70, 44, order: 3).Placement.LocalAngles = new Vector3(0, 0, -15);
        Figure(order: 4);
        Block(green, -64, 6, 50, 60, order: 6);
        Canvas(2, new Vector2(-10, 20), yellow, 60);
        Block(white, 66, -20, 40, 40, order: 4).Placement.Move(new Vector3(0, 0, 1));
        var line = new SceneObject("Line").Add<LineRenderer>();
        line.SetPoints([new(-0.95f, -0.4f, 0), new(0, 0.1f, 0), new(0.95f, -0.3f, 0)]);
        (line.Order, line.Width, line.Color) = (5, 0.08f, white);
        var sparks = new SceneObject("Sparks").Add<ParticleSystem>();
        (sparks.Rate, sparks.Bursts, sparks.Loop, sparks.Speed, sparks.Size, sparks.Order) = (0, Curve.Parse("0:1"), false, 0, 0.3f, 7);
        sparks.StartColor = (Color)yellow;
        sparks.Lifetime = 100;
        sparks.Placement.LocalPosition = new Vector3(-0.5f, -0.2f, 0);
        Eye.HalfHeight = 0.5f;
    }

    static Canvas Canvas(int order, Vector2 place, Color32 color, float height)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.Order = order;
        canvas.Rect.LocalScale = new Vector3(0.01f);
        canvas.Rect.AnchoredPosition = place / 100;
        var image = new SceneObject("Image", canvas.Object).Add<Image>();
        (image.Plain, image.Color, image.Rect.SizeDelta) = (true, color, new Vector2(80, height));
        return canvas;
    }

    /// <summary>A body with an arm that is turned away from it.</summary>
    static void Figure(int order)
    {
        var data = SkeletonText.Parse("Figure", """
            bone hip
            bone arm hip  x=10 y=20 rot=-50
            slot body hip body
            slot arm arm  arm
            picture body body size=30,60 color=#FF7A5CFF
            picture arm arm   size=50,12 x=25 color=#FFD21FFF
            """, "Figure");
        var part = new Sprite(Plain(Color32.White));
        var figure = new SceneObject("Figure").Add<SkeletonAnimation>();
        figure.Data = new SkeletonReader(new SpriteAttachmentMaker(_ => part)).Read("Figure", SkeletonWriter.Write(data));
        (figure.Order, figure.Placement.LocalPosition) = (order, new Vector3(0.3f, 0, 0));
    }

    [Fact]
    public void EverythingCoversWhatItShouldAlsoThroughATexture()
    {
        Compare(Shoot("mixed picture"));
        var texture = new RenderTexture(200, 100);
        (Eye.Target, Eye.ClearColor) = (texture, Color.Clear);
        foreach (var item in World.FindAll<Renderable>()) item.Object.Layer = "Stage";
        Eye.Layers = ["Stage"];
        var second = new SceneObject("Second").Add<Camera>();
        second.Placement.LocalPosition = new Vector3(0, 0, -10);
        (second.HalfHeight, second.ClearColor, second.Layers) = (0.5f, Color.Black, ["Copy"]);
        new SceneObject("Copy") { Layer = "Copy" }.Add<SpriteRenderer>().Sprite = new Sprite(texture);
        Compare(Shoot("mixed picture through a texture"));
    }

    /// <summary>Edges may differ between devices; whatever lies in the wrong order differs over whole areas.</summary>
    static void Compare(Pixels picture)
    {
        var expected = Pixels.Decode(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Drawing", "mixed.png")))!;
        var wrong = 0;
        for (var i = 0; i < picture.Data.Length; i++)
        {
            var (a, b) = (picture.Data[i], expected.Data[i]);
            if (Math.Abs(a.R - b.R) + Math.Abs(a.G - b.G) + Math.Abs(a.B - b.B) > 12) wrong++;
        }
        Assert.True(wrong < 100, $"{wrong} of {picture.Data.Length} pixels differ from the stored picture");
    }
}
