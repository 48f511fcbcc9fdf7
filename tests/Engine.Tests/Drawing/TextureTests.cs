using System;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public class TextureTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0), green = new(0, 255, 0), blue = new(0, 0, 255);

    /// <summary>Lower left red, lower right green, upper left blue, upper right white.</summary>
    static Texture Corners(int size = 2, bool readable = false)
    {
        var pixels = new Pixels(size, size);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++) pixels[x, y] = (x < size / 2, y < size / 2) switch { (true, true) => red, (false, true) => green, (true, false) => blue, _ => Color32.White };
        return new Texture(pixels, "corners", readable) { Filter = TextureFilter.Point };
    }

    SpriteRenderer Show(Texture texture, float scale)
    {
        var shown = new SceneObject("Shown").Add<SpriteRenderer>();
        shown.Sprite = new Sprite(texture);
        shown.Placement.LocalScale = new Vector3(scale, scale, 1);
        return shown;
    }

    [Fact]
    public void PicturesStandUprightHoweverTheyCame()
    {
        var file = new Pixels(4, 4, Corners(4, true).GetPixels().Data).ToPng();
        var decoded = Texture.Decode(file)!;
        decoded.Filter = TextureFilter.Point;
        Show(decoded, 10);
        var picture = Shoot("corners");
        AssertColor(picture, 85, 35, red);
        AssertColor(picture, 115, 35, green);
        AssertColor(picture, 85, 65, blue);
        AssertColor(picture, 115, 65, Color32.White);
        Assert.Null(Texture.Decode("no picture"u8));
    }

    [Fact]
    public void PixelsAreReadAndWrittenOnlyWhereThatIsAllowed()
    {
        var texture = Corners(4, readable: true);
        Show(texture, 10);
        Shoot("before");
        texture.Write(0, 0, 2, 2, [blue, blue, blue, blue with { A = 128 }]);
        AssertColor(Shoot("written"), 85, 35, blue);
        Assert.Equal(blue with { A = 128 }, texture.GetPixels()[1, 1]);
        Assert.Equal(green, texture.GetPixels()[2, 0]);
        Assert.Throws<ArgumentOutOfRangeException>(() => texture.Write(3, 0, 2, 1, [red, red]));
        var closed = Corners();
        Assert.Throws<InvalidOperationException>(() => closed.SetPixels([red, red, red, red]));
        Assert.Throws<InvalidOperationException>(() => closed.GetPixels());
    }

    [Fact]
    public void AGoneTextureDrawsNothing()
    {
        var shown = Show(Corners(), 20);
        var material = new Material("Sprites/Default") { MainTexture = shown.Sprite!.Texture };
        AssertColor(Shoot("there"), 90, 40, red);
        shown.Sprite.Texture.Destroy();
        AssertColor(Shoot("gone"), 90, 40, Color32.Black);
        Assert.Null(material.MainTexture);
    }

    [Fact]
    public void PicturesAreDrawnIntoTextures()
    {
        var texture = new RenderTexture(40, 20);
        var source = Corners(4);
        texture.Draw(source, new Area(0, 0, 10, 10));
        texture.Draw(source, new Area(20, 0, 20, 20), border: new Border(1, 1, 1, 1));
        texture.Draw(source, new Area(0, 10, 10, 10), uv: new Area(0.5f, 0, 0.5f, 0.5f));
        var pixels = texture.Read();
        // The upper left corner of the target is the origin of rectangles.
        Assert.Equal(blue, pixels[2, 18]);
        Assert.Equal(red, pixels[2, 12]);
        Assert.Equal(green, pixels[5, 5]);
        Assert.Equal(0, pixels[15, 5].A);
        Assert.Equal(red, pixels[20, 0]);
        Assert.Equal(Color32.White, pixels[39, 19]);

        var copy = new Texture(40, 20);
        texture.CopyTo(copy, 10, 0, new Area(0, 0, 10, 10));
        Assert.Equal(green, copy.GetPixels()[15, 5]);
        Assert.Equal(0, copy.GetPixels()[5, 5].A);

        texture.Draw(Plain(Color32.Clear), new Area(0, 0, 40, 20), material: new Material("Ardun.Rendering/DSB_Blit"));
        Assert.Equal(0, texture.Read()[5, 5].A);
        texture.Return();
        Assert.Same(texture, RenderTexture.Borrow(40, 20));
    }

    [Fact]
    public void ACaptureIsTheFinishedPictureInTheSizeOfTheScreen()
    {
        Block(new Color32(255, 0, 0, 128), -50, 0, 100, 100);
        Texture? capture = null;
        System.Collections.IEnumerator Capture()
        {
            yield return WaitFrameEnd.Instance;
            capture = Screen.Capture();
        }
        Eye.StartRoutine(Capture());
        Host.Step();
        Assert.Equal((200, 100), (capture!.Width, capture.Height));
        World.FindAll<SpriteRenderer>()[0].Object.Destroy();
        Show(capture, 0.5f);
        var picture = Shoot("capture");
        AssertColor(picture, 75, 50, new Color32(128, 0, 0));
        AssertColor(picture, 125, 50, Color32.Black);
        AssertColor(picture, 25, 50, Color32.Black);
    }

    [Fact]
    public void CommandsDrawMeshesOverEverything()
    {
        Block(red, 0, 0, 100, 50, order: 1000);
        var builder = new MeshBuilder();
        builder.AddQuad(new Area(-0.2f, -0.2f, 0.2f, 0.4f), new Area(0, 0, 1, 1), Color32.White);
        builder.AddQuad(new Area(0, -0.2f, 0.2f, 0.4f), new Area(0, 0, 1, 1), Color32.White);
        var mesh = new Mesh();
        mesh.SetVertices(builder.Vertices);
        mesh.SubMeshCount = 2;
        mesh.SetTriangles(builder.Triangles[..6], 0);
        mesh.SetTriangles(builder.Triangles[6..], 1);
        var commands = new CommandList();
        commands.Draw(mesh, Matrix4x4.Identity, texture: Plain(green));
        commands.Draw(mesh, Matrix4x4.Identity, subMesh: 1, texture: Plain(blue));
        Eye.Commands.Add(commands);
        var picture = Shoot("commands");
        AssertColor(picture, 90, 50, green);
        AssertColor(picture, 110, 50, blue);
        AssertColor(picture, 60, 50, red);
        Eye.Commands.Remove(commands);
        AssertColor(Shoot("no commands"), 90, 50, red);
    }
}
