/*
 * Opens the screen of test controls from the developers' windows, holds a finger on one of them
 * for a picture and goes back to the home.
 */
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>The controls on a screen of their own.</summary>
public sealed class DeveloperControlsStop : Stop
{
    public override string Name => "developer-controls";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("画面", "UIテスト");
        visitor.Await<DebugUiTestScene>();
        visitor.ToggleDeveloper();
        visitor.WaitForScreen();
        // Down and Up are separate calls, so the picture falls between them and shows the pressed
        // state.
        visitor.Host.Pointer.Down(0, 40, 615);
        visitor.Wait(0.2f);
        visitor.Picture("pressed");
        visitor.Host.Pointer.Up(0, 40, 615);
        visitor.Tap("BackButton");
        visitor.Await<MyPageTopScene>();
        visitor.WaitForScreen();
    }
}
