using System;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.EventPage;
using Halvo.Models.Data;
using Halvo.Util;

namespace Tour.Stops.Home;

/// <summary>The page that comes with an event, panel by panel, and the cards of its gacha.</summary>
public sealed class EventStop : Stop
{
    public override string Name => "event";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        AwaitFestival(visitor);
        HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null);
        visitor.Await<EventPageTabScene>();
        Settle();
        visitor.Picture("poster");
        visitor.Tap(885, 166);
        visitor.WaitUntil(static () => World.Find<PopupPage>() != null, "the cards of the festival");
        visitor.Wait(1);
        visitor.Picture("cards");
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

        // Between two festivals the first one is over, and the next one only announced.
        static void AwaitFestival(Visitor visitor)
        {
            if (EventMasterData.Get(EventMasterData.Festival)!.IsOpen()) return;
            visitor.Game!.Server!.Developer.MoveClock(EventMasterData.Get(EventMasterData.Festival)!.startAt - DateTimeUtil.Now + TimeSpan.FromHours(1));
            visitor.Wait(1);
        }

        void Settle()
        {
            visitor.WaitForScreen();
            visitor.WaitForLoading();
        }
    }
}
