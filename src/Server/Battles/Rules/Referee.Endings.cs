using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>When a battle is decided.</summary>
sealed partial class Referee
{
    const int KnockOutsToWin = 3;

    /// <summary>Closes the battle when the last happening decided it.</summary>
    public void Settle()
    {
        if (bout.IsClosed || (bout.Quest is { } quest ? !Decides(quest) : !HasKnockedOutEnough)) return;
        bout.Status = Battle.BattleStatus.Closed;
    }

    bool HasKnockedOutEnough => bout.First.KnockOuts >= KnockOutsToWin || bout.Second.KnockOuts >= KnockOutsToWin;

    bool Decides(QuestRun quest)
    {
        var isLost = !bout.Combatants.Exists(combatant => combatant is { Enemy: null, IsLeader: true, IsActive: true });
        var isWon = !isLost && quest.Requirement switch
        {
            Battle.WinningRequirementType.KnockOutThree => bout.First.KnockOuts >= KnockOutsToWin,
            Battle.WinningRequirementType.KnockOutLeader => bout.Combatants.Exists(combatant => combatant is { Enemy: not null, IsLeader: true, Status: BattleCharacter.Status.KnockedOut }),
            _ => false,
        };
        isWon |= !isLost && quest.Wave == quest.Waves.Count && !bout.HasActive(Battle.OrderSequence.Second);
        if (isWon || isLost) quest.IsCleared = isWon;
        return isWon || isLost;
    }
}
