/*
 * Gives read access to the battle values of a fighter, so that board code need not depend on
 * BattleCharacterData; names, attributes and cards are left out.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>A record that puts a fighter on the board.</summary>
public interface IBattlePlayer
{
    BattleCharacter.Status status { get; }
    int currentHp { get; }
    int currentAp { get; }
    int currentBarrier { get; }
    PointData position { get; }
    List<BattleCharacterSkillEffectData> skillEffects { get; }
    int moveCoolTimeMs { get; }
    int initialMoveCoolTimeMs { get; }
    int initialMoveStopTimeMs { get; }
    int? lastMovedSecond { get; }
    List<PassiveEffectData> passiveEffects { get; }
    int maxHp { get; }
}
