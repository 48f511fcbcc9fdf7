using Engine;
using Halvo;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>Coming home after a phase: who won, and what begins.</summary>
public sealed class NoticesStop : Stop
{
    public override string Name => "factions-notices";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.Recapture);
        foreach (var kind in new[] { "week", "phase", "term", "season" }) Preferences.Set("hvo_faction_notice_" + kind, 1);
        World.Find<FactionTopScene>()!.Reload();
        visitor.WaitUntil(static () => World.Find<FactionNoticePopup>() != null, "a notice");
        visitor.Wait(1.5f);
        visitor.Picture("first");
    }
}
