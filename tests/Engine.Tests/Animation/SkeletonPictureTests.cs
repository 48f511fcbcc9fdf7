/*
 * Draws a figure of two slots, a plain picture and a mesh, with a sprite behind it and a canvas in
 * front, and checks single pixels of the result. All but the yellow cover use one texture with
 * four coloured quarters, so a wrong colour shows a picture that is flipped, shifted or in the
 * wrong layer. The middle of the 1136 by 640 picture, 568,320, is the origin of the figure, and y
 * grows upwards.
 */
using System.Numerics;
using Engine.Tests.Drawing;
using Xunit;

namespace Engine.Tests.Animation;

/// <summary>A figure between a sprite and a canvas. Its picture: red and white below, green and blue above.</summary>
public class SkeletonPictureTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0);
    static readonly Color32 green = new(0, 255, 0);
    static readonly Color32 blue = new(0, 0, 255);

    public SkeletonPictureTests() : base(new HostOptions { Width = 1136, Height = 640 })
    {
    }

    [Fact]
    public void A_figure_shows_its_pictures_upright_in_the_one_order_of_all()
    {
        var pixels = new Pixels(40, 40);
        // Row 0 is the lowest, so y below 20 is the red and white half.
        for (var y = 0; y < 40; y++)
            for (var x = 0; x < 40; x++) pixels[x, y] = x < 20 ? (y < 20 ? red : green) : y < 20 ? Color32.White : blue;
        var part = new Sprite(new Texture(pixels, "part"));
        var data = SkeletonText.Parse("Sample", """
            bone hip
            slot a hip part
            slot b hip cape
            picture a part  size=100,200 y=50
            mesh b cape     path=part points=-300,0;-300,100;-200,100;-200,0 uvs=0,0;0,1;1,1;1,0 triangles=0,1,2,2,3,0
            """, "Sample");
        var view = new SceneObject("Figure").Add<SkeletonAnimation>();
        // The parsed data goes through the writer and the reader, so the figure shown comes from
        // the binary form.
        view.Data = new SkeletonReader(new SpriteAttachmentMaker(_ => part)).Read("Sample", SkeletonWriter.Write(data));
        view.Order = 5;
        var below = new SceneObject("Below").Add<SpriteRenderer>();
        (below.Sprite, below.Order, below.Placement.LocalScale) = (part, 4, new Vector3(5, 20, 1));
        var above = new SceneObject("Above");
        above.Add<Canvas>().Order = 6;
        var cover = new SceneObject("Cover", above).Add<Image>();
        (cover.Plain, cover.Rect.AnchoredPosition, cover.Rect.Size) = (true, new Vector2(25, 100), new Vector2(50, 20));
        cover.Color = new Color(1, 1, 0);
        Host.Step();
        var picture = Shoot("skeleton");
        // The picture is 200 high with its middle at y=50, so it reaches from -50 to 150 and its
        // colours change at 50: height 0 is red, 100 is green.
        AssertColor(picture, 568 - 25, 320, red);
        AssertColor(picture, 568 + 25, 320, Color32.White);
        AssertColor(picture, 568 - 25, 320 + 100, green);
        AssertColor(picture, 568 + 25, 320 + 130, blue);
        // The cover spans 0 to 50 across and 90 to 110 up, so it hides the blue here but not at
        // 130.
        AssertColor(picture, 568 + 25, 320 + 100, new Color32(255, 255, 0));
        // The figure ends at -50, so the sprite behind it shows; that one is 200 wide and changes
        // colour at height 0.
        AssertColor(picture, 568 - 75, 320 + 100, green);
        // The mesh spans -300 to -200 and 0 to 100, so this point lies at three quarters of the
        // texture both ways, in the blue part.
        AssertColor(picture, 568 - 225, 320 + 75, blue);
        AssertColor(picture, 568 - 275, 320 + 25, red);
    }
}
