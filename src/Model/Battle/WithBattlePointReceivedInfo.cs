/*
 * Read-only view of battle points received, with points and rank before and after.
 */
namespace Halvo.Models.Data;

public interface WithBattlePointReceivedInfo
{
    int receivedBattlePoint { get; }
    long battlePointBefore { get; }
    long battlePointAfter { get; }
    int battlePointRankBefore { get; }
    int battlePointRankAfter { get; }
}
