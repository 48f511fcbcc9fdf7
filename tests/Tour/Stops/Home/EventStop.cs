using Engine;
using Halvo;
using Halvo.EventPage;

namespace Tour.Stops.Home;

/// <summary>The page that comes with an event, panel by panel, and the cards of its gacha.</summary>
public sealed class EventStop : Stop
{
    public override string Name => "event";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFestival();
        HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null);
        visitor.Await<EventPageTabScene>();
        Settle();
        visitor.Picture("poster");
        visitor.Tap(885, 166);
        visitor.WaitUntil(static () => World.Find<PopupPage>() != null, "the cards of the festival");
        visitor.Wait(1);
        visitor.Picture("cards");
        Explain();
        visitor.Tap("CloseButton");
        visitor.WaitUntil(static () => World.Find<PopupPage>() == null, "the page again");
        visitor.Wait(0.5f);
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

        // The page makes room for what a card tells, and comes back.
        void Explain()
        {
            visitor.Tap(281, 328);
            visitor.Tap("levelChangeButton");
            visitor.WaitUntil(static () => Visitor.Find("levelChangeButton")!.Get<GenericButton>()!.text == "Lv.1", "the card at its best");
            visitor.Picture("card");
            visitor.Host.Keys.Press(Key.Escape);
            visitor.WaitUntil(static () => World.Find<SkillCardDetailPopupScene>() == null && Visitor.IsReady("CloseButton"), "the cards again");
        }

        void Settle()
        {
            visitor.WaitForScreen();
            visitor.WaitForLoading();
        }
    }
}
