using Engine;

namespace Halvo;

/// <summary>Holds the banners that only quests need, until the overlay takes them.</summary>
public sealed class BattlePveAssetWindow : SceneRoot
{
    [Layout] public BattlePveStart pveStartTemplate { get; private set; } = null!;
    [Layout] public BattleBossAppearMessage bossAppearMessageTemplate { get; private set; } = null!;
    [Layout] public BattleBossBuchikireCutIn bossBuchikireCutInTemplate { get; private set; } = null!;
    [Layout] public BattleQuestClear questClearTemplate { get; private set; } = null!;
    [Layout] public BattleQuestGameOver questGameOverTemplate { get; private set; } = null!;
}
