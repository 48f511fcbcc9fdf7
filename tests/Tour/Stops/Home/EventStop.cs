using Halvo;

namespace Tour.Stops.Home;

/// <summary>The page that comes with an event, panel by panel, and the cards of its gacha.</summary>
public sealed class EventStop : Stop
{
    public override string Name => "event";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null);
        visitor.Await<EventPageTabScene>();
        Settle();
        visitor.Picture("poster");
        visitor.Tap(885, 278);
        visitor.Await<EventPageGachaTabScene>();
        Settle();
        visitor.Picture("gacha");
        visitor.Tap("Tab1");
        Settle();
        visitor.Picture("gacha-recommended");
        visitor.Tap("GoToGachaButton");
        visitor.Await<GachaTopScene>();
        Settle();
        HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null);
        visitor.Await<EventPageTabScene>();
        Settle();
        visitor.Tap("Tab2");
        Settle();

        void Settle()
        {
            visitor.WaitForScreen();
            visitor.WaitForLoading();
        }
    }
}
