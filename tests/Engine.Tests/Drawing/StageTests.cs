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

    [Theory]
    [InlineData(300, 200, 300, 150)]
    [InlineData(5000, 5000, 600, 300)]
    public void FewerPixelsAreDrawnButPlacesStay(int width, int height, int drawnWidth, int drawnHeight)
    {
        Screen.Resolution = (width, height);
        Block(new Color32(255, 0, 0), 0, 0, 50, 50);
        var picture = Shoot("economy");
        Assert.Equal((drawnWidth, drawnHeight), (picture.Width, picture.Height));
        Assert.Equal((200, 100, 600, 400), (Screen.Width, Screen.Height, Screen.Window.Width, Screen.Window.Height));
        AssertColor(picture, drawnWidth * 3 / 8 + 1, drawnHeight / 2, new Color32(255, 0, 0));
        AssertColor(picture, drawnWidth * 3 / 8 - 2, drawnHeight / 2, Color32.Black);
    }
}
