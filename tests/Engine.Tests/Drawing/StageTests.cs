using Xunit;

namespace Engine.Tests.Drawing;

/// <summary>A stage of 200 x 100 in a window of another shape and size.</summary>
public class StageTests() : DrawingTest(new HostOptions { Width = 200, Height = 100, WindowSize = (600, 400) })
{
    [Fact]
    public void TheStageKeepsItsShapeAndIsDrawnInTheWindowsOwnPixels()
    {
        Assert.Equal((200, 100), (Screen.Width, Screen.Height));
        Block(new Color32(255, 0, 0), 0, 0, 50, 50);
        var picture = Shoot("large window");
        Assert.Equal((600, 300), (picture.Width, picture.Height));
        AssertColor(picture, 300 - 74, 150, new Color32(255, 0, 0));
        AssertColor(picture, 300 - 76, 150, Color32.Black);
    }

    [Fact]
    public void AnotherResolutionHoldsFromTheNextFrame()
    {
        Screen.SetResolution(100, 50);
        Assert.Equal(200, Screen.Width);
        Assert.Equal(300, Shoot("economy").Width);
        Assert.Equal((100, 50), (Screen.Width, Screen.Height));
        Assert.True(Screen.Dpi > 0);
    }
}
