using Xunit;

namespace Engine.Tests.Drawing;

public class ClosedScreenTests : DrawingTest
{
    /// <summary>The screen itself is destroyed one frame later; its pictures would have to come back for that.</summary>
    [Fact]
    public void Nothing_that_stands_in_a_closed_screen_is_drawn_any_more()
    {
        var template = Template.Build("Street", static _ => { });
        Screens.Source = name => name == "Street" ? template : null;
        Screens.LoadAsync("Street");
        Frames(2);
        var street = Screens.Roots("Street")[0];
        street.Active = true;
        var house = Block(Color32.White, 0, 0, 100, 50);
        house.Object.SetParent(street);
        AssertColor(Shoot("open"), 100, 50, Color32.White);
        Screens.Unload("Street");
        Host.DrawsPicture = false;
        AssertColor(Host.Capture(), 100, 50, new Color32(0, 0, 0));
    }
}
