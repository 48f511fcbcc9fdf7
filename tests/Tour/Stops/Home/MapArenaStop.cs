using Ardun.Practices.ServiceLocation;
using Halvo;

namespace Tour.Stops.Home;

/// <summary>From the town straight to a fight in the arena: who shall fight? And back.</summary>
public sealed class MapArenaStop : Stop
{
    public override string Name => "map-arena";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("MapButton");
        visitor.WaitUntil(() => Visitor.IsReady("JoinArenaButton"), "the way into the arena");
        visitor.Wait(2);
        visitor.Tap("JoinArenaButton");
        visitor.Await<BattleMatchingMemberConfirmPopupScene>();
        visitor.Wait(1.5f);
        visitor.Picture("party");
        Managers.Get<SceneManager>().GetActiveScene<BattleMatchingMemberConfirmPopupScene>()!.TryClose();
        visitor.WaitUntil(() => Visitor.IsReady("MapRow5"), "the town again");
        visitor.Wait(1);
    }
}
