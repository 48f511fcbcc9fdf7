using System.Numerics;
using Engine.Tests.Ui;
using Xunit;

namespace Engine.Tests.Drawing;

public class FirstTests : DrawingTest
{
    public FirstTests() : base(new HostOptions { Width = 1136, Height = 640 })
    {
    }

    [Fact]
    public void Looks()
    {
        Font.Main = TestFonts.Text;
        Block(new Color32(255, 0, 0), -300, 0, 200, 200).Placement.LocalAngles = new Vector3(0, 0, 20);
        Block(new Color32(0, 0, 255, 128), -200, 0, 200, 200);
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var text = new SceneObject("Text", canvas.Object).Add<Text>();
        text.Value = "こんにちは、世界！ Hello <color=#f80>World</color>";
        text.Rect.SizeDelta = new Vector2(600, 100);
        var picture = Shoot("first");
        Shoot("first");
        AssertColor(picture, 0, 0, Color32.Black);
    }
}
