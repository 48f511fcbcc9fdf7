/*
 * Completes challenges by raising counters on the server instead of fighting, and looks at the
 * popup after each step. The first part opens it from the home and swaps a challenge; the second
 * opens it directly to show progress and checks that it waits for a tap and then closes.
 */
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.World;
using Tour.Stops.Home;

namespace Tour.Stops.Missions;

/// <summary>The newcomers' set is completed; then one of the usual challenges is changed for another. What a battle changes can be read.</summary>
public sealed class OrdealStop : Stop
{
    public override string Name => "ordeal";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("MissionButton");
        visitor.Await<OrdealPopupScene>();
        visitor.WaitForScreen();
        visitor.Picture("newcomer");
        visitor.Tap("OrdealCloseButton");
        visitor.Game!.Server!.Developer.Count(WorldCounter.SkillUsed, 10);
        visitor.Game.Server.Developer.Count(WorldCounter.EnemyKnockedOut, 3);
        visitor.Game.Server.Developer.Count(WorldCounter.QuestCleared, 1);
        visitor.Wait(1);
        visitor.Tap("MissionButton");
        // The swap button serves as the sign that the next set is on show.
        visitor.WaitUntil(() => Visitor.IsReady("Swap1"), "the next challenges");
        visitor.Picture("before");
        visitor.Tap("Swap1");
        visitor.Wait(1);
        visitor.WaitForScreen();
        visitor.Picture("swapped");
        visitor.Tap("OrdealCloseButton");

        visitor.Game.Server.Developer.Count(WorldCounter.AdditionalAttack, 4);
        visitor.Game.Server.Developer.Count(WorldCounter.QuestCleared, 3);
        var isClosed = false;
        // The callback sets isClosed, which both checks below rely on.
        OrdealPopupScene.Open(Managers.Get<SceneManager>(), OrdealPopupScene.DisplayType.Progress, () => isClosed = true, 0, null);
        visitor.Await<OrdealPopupScene>();
        // Five seconds without a tap must leave the popup open.
        visitor.Wait(5);
        if (isClosed) throw new TourException("Nobody reads so fast.");
        visitor.Picture("battle");
        for (var taps = 0; !isClosed; taps++)
        {
            // Five taps are allowed; the sixth pass throws before it taps.
            if (taps == 5) throw new TourException("He taps in vain.");
            visitor.Tap(568, 300);
            visitor.Wait(0.5f);
            // The popup may have closed during the wait. The numbers start at battle-2, as the
            // picture before the loop is the first.
            if (!isClosed) visitor.Picture($"battle-{taps + 2}");
        }
    }
}
