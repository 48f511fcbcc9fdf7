using Halvo.BattleCore;

namespace Halvo;

/// <summary>The running battle as skills see it.</summary>
public interface IBattleSkillMaster : IBattleGameMaster
{
    /// <summary>Absent where only the stage is shown.</summary>
    BattleControlPlayerWindow? controlPlayerWindow { get; }

    void OnWillKnockOut(BattleCoreCharacter knockedOut);

    void OnDidKnockOut(BattleCoreCharacter? attacker, BattleGamePlayer victim);
}
