using Halvo;

namespace Tour.Stops.Home;

/// <summary>The page that comes with an event, panel by panel.</summary>
public sealed class EventStop : Stop
{
    public override string Name => "event";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null);
        visitor.Await<EventPageTabScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("poster");
        visitor.Tap("Tab2");
        visitor.WaitForScreen();
        visitor.WaitForLoading();
    }
}
