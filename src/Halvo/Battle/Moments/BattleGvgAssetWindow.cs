using Engine;

namespace Halvo;

/// <summary>Holds the banners that only battles between players need, until the overlay takes them.</summary>
public sealed class BattleGvgAssetWindow : SceneRoot
{
    [Layout] public BattleGvgStart gvgStartTemplate { get; private set; } = null!;
    [Layout] public BattleHandicapDisplay handicapDisplayTemplate { get; private set; } = null!;
    [Layout] public BattleInitialPositionMessage initialPositionMessageTemplate { get; private set; } = null!;
    [Layout] public BattleResultFinishAnimation resultFinishAnimationTemplate { get; private set; } = null!;
    [Layout] public BattleResultCommunication resultCommunicationTemplate { get; private set; } = null!;
}
