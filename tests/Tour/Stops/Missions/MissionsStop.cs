/*
 * Goes from the home through the challenges into the mission window, takes a reward on the daily
 * tab, looks at the event tab and closes the window again. Each step waits for what the last one
 * opened or closed.
 */
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Missions;

/// <summary>From the challenges to the missions, where the rewards of the first visit are taken: one, then all.</summary>
public sealed class MissionsStop : Stop
{
    public override string Name => "missions";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFestival();
        visitor.Tap("MissionButton");
        visitor.Tap("OrdealMissionButton");
        visitor.Await<MissionWindow>();
        // Both tabs have a button named TabButton, so the name of the tab has to stand before it.
        visitor.Tap("DailyTab/TabButton");
        visitor.WaitForLoading();
        visitor.Picture("daily");
        visitor.Tap("ReceiveButton");
        visitor.WaitUntil(() => World.Find<MissionReceiveRewardPopup>() != null, "the reward");
        visitor.WaitForLoading();
        visitor.Wait(1);
        visitor.Picture("reward");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => World.Find<MissionReceiveRewardPopup>() == null, "the popup closes");
        // Follows at once on the closing of the popup; a pause here could miss the flight.
        visitor.Strip("flight", 4, 0.12f, new Area(0, 0, 1136, 640));
        visitor.Tap("EventTab/TabButton");
        visitor.Wait(1);
        visitor.Picture("event");
        visitor.Tap("CloseMissionButton");
        // The window must be gone and the button beneath it ready again before the stop ends.
        visitor.WaitUntil(() => World.Find<MissionWindow>() == null && Visitor.IsReady("MissionButton"), "the home again");
    }
}
