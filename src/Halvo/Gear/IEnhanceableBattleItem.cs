namespace Halvo;

/// <summary>A screen that shows gear and has to read it again once it has been enhanced.</summary>
public interface IEnhanceableBattleItem
{
    void UpdateEnhancedBattleItem();
}
