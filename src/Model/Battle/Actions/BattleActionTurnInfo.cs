namespace Halvo.Models.Data;

/// <summary>The order that a pushed battle action belongs to.</summary>
public interface BattleActionTurnInfo
{
    int turnNumber { get; }
    Battle.OrderSequence orderSequence { get; }
}
