using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public class MaskTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0), green = new(0, 255, 0);

    readonly Canvas canvas;

    public MaskTests()
    {
        canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>().ReferenceSize = new Vector2(200, 100);
    }

    SceneObject Masked(float x, float y, float width, float height, SceneObject? parent = null)
    {
        var place = new SceneObject("Mask", parent ?? canvas.Object);
        place.Add<RectMask>();
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.SizeDelta = new Vector2(width, height);
        return place;
    }

    static Image Fill(SceneObject parent, Color32 color)
    {
        var image = new SceneObject("Fill", parent).Add<Image>();
        image.Sprite = new Sprite(Plain(color));
        image.Rect.SizeDelta = new Vector2(1000, 1000);
        return image;
    }

    [Fact]
    public void RectanglesCutAtPixelsAndNest()
    {
        var outer = Masked(-20, 0, 100, 60);
        Fill(outer, red);
        Fill(Masked(40, 20, 60, 60, outer), green);
        var picture = Shoot("nested masks");
        AssertColor(picture, 29, 50, Color32.Black);
        AssertColor(picture, 30, 50, red);
        AssertColor(picture, 89, 50, red);
        AssertColor(picture, 90, 50, green);
        AssertColor(picture, 129, 79, green);
        AssertColor(picture, 130, 50, Color32.Black);
        AssertColor(picture, 100, 80, Color32.Black);
        AssertColor(picture, 100, 39, red);
    }

    [Fact]
    public void TurnedSoftAndEmptyMasks()
    {
        var turned = Masked(-50, 0, 40, 40);
        turned.Rect.LocalAngles = new Vector3(0, 0, 45);
        Fill(turned, red);
        var soft = Masked(50, 0, 80, 80);
        soft.Get<RectMask>()!.Softness = new Vector2(20, 0);
        Fill(soft, green);
        Fill(Masked(0, 0, 0, 50), red);
        var picture = Shoot("turned and soft masks");
        AssertColor(picture, 50, 50 + 26, red);
        AssertColor(picture, 50 + 18, 50 + 18, Color32.Black);
        AssertColor(picture, 100, 50, Color32.Black);
        AssertColor(picture, 120, 50, new Color32(0, 134, 0), 12);
        AssertColor(picture, 150, 50, green);
    }

    [Fact]
    public void PicturesMultiplyTheirAlphaWithinRectangles()
    {
        var outer = Masked(0, 0, 100, 100);
        var mask = new SceneObject("Picture", outer).Add<ImageMask>();
        var pixels = new Pixels(2, 1, [new Color32(0, 0, 0, 128), new Color32(0, 0, 0, 0)]);
        mask.Sprite = new Sprite(new Texture(pixels) { Filter = TextureFilter.Point });
        mask.Rect.SizeDelta = new Vector2(160, 60);
        Fill(mask.Object, red);
        var picture = Shoot("picture mask");
        AssertColor(picture, 45, 50, Color32.Black);
        AssertColor(picture, 60, 50, new Color32(128, 0, 0));
        AssertColor(picture, 60, 85, Color32.Black);
        AssertColor(picture, 120, 50, Color32.Black);
    }

    [Fact]
    public void SpritesShowInsideOrOutsideOfSpriteMasks()
    {
        var mask = new SceneObject("Mask").Add<SpriteMask>();
        mask.Sprite = new Sprite(Plain(Color32.White));
        mask.Placement.LocalScale = new Vector3(10, 10, 1);
        Block(red, 0, 0, 80, 80).MaskMode = MaskMode.Outside;
        Block(green, 0, 0, 60, 20).MaskMode = MaskMode.Inside;
        var picture = Shoot("sprite mask");
        AssertColor(picture, 100, 50, green);
        AssertColor(picture, 100, 65, Color32.Black);
        AssertColor(picture, 75, 50, red);
        mask.Enabled = false;
        picture = Shoot("no sprite mask");
        AssertColor(picture, 100, 50, red);
    }
}
