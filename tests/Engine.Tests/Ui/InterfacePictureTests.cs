using System.Numerics;
using Engine.Tests.Drawing;
using Xunit;

namespace Engine.Tests.Ui;

public class InterfacePictureTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0);
    static readonly Color32 blue = new(0, 0, 255);
    static readonly Color32 green = new(0, 255, 0);

    readonly Canvas canvas;

    public InterfacePictureTests() : base(new HostOptions { Width = 1136, Height = 640, WindowSize = (1704, 960) })
    {
        Font.Main = TestFonts.Heavy;
        canvas = new SceneObject("Canvas").Add<Canvas>();
    }

    static T Add<T>(SceneObject parent, float x, float y, float width, float height) where T : Component, new()
    {
        var place = new SceneObject(typeof(T).Name, parent);
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.Size = new Vector2(width, height);
        return place.Add<T>();
    }

    static Image Plain(SceneObject parent, Color color, float x, float y, float width, float height)
    {
        var image = Add<Image>(parent, x, y, width, height);
        (image.Plain, image.Color) = (true, color);
        return image;
    }

    /// <summary>Reads a point in canvas units from the middle.</summary>
    static void Check(Pixels picture, float x, float y, Color32 expected, int tolerance = 2) =>
        AssertColor(picture, (int)((x + 568) * 1.5f), (int)((y + 320) * 1.5f), expected, tolerance);

    [Fact]
    public void A_canvas_looks_the_same_through_its_camera_and_above_all_cameras()
    {
        Plain(canvas.Object, red, 33, 21, 301, 77);
        var text = Add<Text>(canvas.Object, 10.3f, 20.7f, 300, 90);
        (text.Value, text.Align, text.OutlineWidth, text.Size) = ("抗争に参加する。\nREADY?", Align.Center, 6, 27);
        Eye.Placement.Position = new Vector3(3.33f, -7.77f, -10);
        var through = Shoot("through");
        canvas.Mode = CanvasMode.Overlay;
        Host.Step();
        var above = Shoot("above");
        Check(above, 170, 0, red);
        var different = 0;
        for (var i = 0; i < above.Data.Length; i++)
            if (System.Math.Abs(above.Data[i].G - through.Data[i].G) > 3) different++;
        Assert.Equal(0, different);
    }

    [Fact]
    public void Masks_cut_off_what_lies_below_them_and_nest()
    {
        var outer = Add<RectMask>(canvas.Object, 0, 0, 200, 100);
        outer.Rect.LocalAngles = new Vector3(0, 0, 90);
        var inner = Add<RectMask>(outer.Object, 0, 0, 100, 300);
        Plain(inner.Object, red, 0, 0, 900, 900);
        var soft = Add<RectMask>(canvas.Object, 300, 0, 200, 200);
        soft.Softness = new Vector2(0, 40);
        Plain(soft.Object, Color.White, 0, 0, 900, 900);
        var picture = new Texture(new Pixels(2, 1, [Color32.White, new Color32(255, 255, 255, 0)]), readable: true) { Filter = TextureFilter.Point };
        var shape = Add<ImageMask>(canvas.Object, -300, 0, 200, 100);
        shape.Sprite = new Sprite(picture);
        Plain(shape.Object, blue, 0, 0, 900, 900);

        var shown = Shoot("masks");
        Check(shown, 0, 0, red);
        Check(shown, 45, 45, red);
        Check(shown, 0, 55, Color32.Black);
        Check(shown, 55, 0, Color32.Black);
        Check(shown, 300, 0, Color32.White);
        Check(shown, 300, 80, new Color32(128, 128, 128), 8);
        Check(shown, 300, 105, Color32.Black);
        Check(shown, -350, 0, blue);
        Check(shown, -250, 0, Color32.Black);

        outer.Rect.Width = 0;
        Check(Shoot("hidden"), 0, 0, Color32.Black);
    }

    [Fact]
    public void Edges_of_a_picture_keep_their_size_and_gauges_show_their_part()
    {
        var pixels = new Pixels(30, 30);
        for (var y = 0; y < 30; y++)
            for (var x = 0; x < 30; x++) pixels[x, y] = x < 10 ? red : x >= 20 ? blue : green;
        var image = Add<Image>(canvas.Object, 0, 0, 300, 60);
        image.Sprite = new Sprite(new Texture(pixels) { Filter = TextureFilter.Point }, border: new Border(10, 10, 10, 10));
        var wide = Shoot("sliced");
        Check(wide, -143, 0, red);
        Check(wide, -137, 0, green);
        Check(wide, 137, 0, green);
        Check(wide, 143, 0, blue);

        (image.FillFrom, image.Fill) = (FillFrom.Right, 0.25f);
        var part = Shoot("filled");
        Check(part, 70, 0, Color32.Black);
        Check(part, 80, 0, green);
        Check(part, 143, 0, blue);

        image.Sprite!.Texture.Destroy();
        Check(Shoot("gone"), 143, 0, Color32.Black);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(90, false)]
    [InlineData(10, true)]
    public void Only_the_edges_of_turned_pictures_are_soft(float angle, bool expected)
    {
        Plain(canvas.Object, red, 0, 0, 300, 60).Rect.LocalAngles = new Vector3(0, 0, angle);
        var picture = Shoot($"turned {angle}");
        Assert.Equal(expected, System.Array.Exists(picture.Data, pixel => pixel.R is > 60 and < 200));
    }

    [Fact]
    public void Groups_fade_and_canvases_of_their_own_order_lie_between_others()
    {
        var panel = new SceneObject("Panel", canvas.Object);
        panel.Add<CanvasGroup>().Alpha = 0.5f;
        Plain(panel, red, 0, 0, 100, 100).RendererColor = new Color(1, 1, 1, 0.5f);
        var raised = new SceneObject("Raised", panel).Add<Canvas>();
        Plain(raised.Object, Color.White, 200, 0, 100, 100);
        var later = new SceneObject("Later").Add<Canvas>();
        later.Order = 1;
        Plain(later.Object, blue, 200, 0, 100, 100);

        var flat = Shoot("flat");
        Check(flat, 0, 0, new Color32(64, 0, 0));
        Check(flat, 200, 0, blue);
        raised.Order = 2;
        Check(Shoot("raised"), 200, 0, new Color32(128, 128, 255));
        panel.Get<CanvasGroup>()!.Light = 0.5f;
        Check(Shoot("in the shade"), 200, 0, new Color32(64, 64, 191));
        canvas.Enabled = false;
        Check(Shoot("disabled"), 200, 0, blue);
    }

    [Fact]
    public void A_font_gives_its_letters_to_code_that_places_them_itself()
    {
        var font = TestFonts.Text;
        var square = font.Glyph('■', 48)!.Value;
        Assert.Equal(48, square.Advance, 1);
        Assert.Null(font.Glyph('\ue123'));
        Host.Step();
        var (x, y) = ((int)(square.Uv.Center.X * font.Texture.Width), (int)(square.Uv.Center.Y * font.Texture.Height));
        Assert.Equal(Color32.White, font.Texture.GetPixels()[x, y]);
    }
}
