namespace Halvo.Models.Data;

/// <summary>The master view of anything that fights on the board.</summary>
public interface BattlePlayerMaster
{
    int npcId { get; }
    int movingRangeId { get; }
    float healHpCorrectionRatio { get; }
    float giveDamageCorrectionRatio { get; }
}
