using Engine;

namespace Halvo;

/// <summary>What the marks on the board are made from.</summary>
public sealed class BattleRangeViewAsset : Component
{
    [Layout] public BattleRangeTile tile { get; private set; } = null!;
    [Layout] public BattleRangeTileBorder border { get; private set; } = null!;
    [Layout] public BattleMoveTarget moveTarget { get; private set; } = null!;
    [Layout] public BattleMoveTargetSelecting moveTargetSelecting { get; private set; } = null!;
    [Layout] public BattleUnmovableSelfRangeTile unmovableSelfTile { get; private set; } = null!;
    [Layout] public BattleTutorialMoveRangeTile tutorialMoveTile { get; private set; } = null!;
}
