using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>The board as the skill rules see it. Characters are those with the status Active.</summary>
public interface IBattleBoard
{
    int stageSizeX { get; }
    int stageSizeY { get; }

    /// <summary>The moving range of the player's own character.</summary>
    MovingRangeData? myMovingRange { get; }

    IBattleCharacterState? FindCharacterByPosition(int x, int y);

    /// <summary>Team by team. Walked by index, so that a kept list costs nothing.</summary>
    IReadOnlyList<IBattleCharacterState> GetActiveCharacters();

    /// <summary>The stage has a usable square there.</summary>
    bool IsMovable(int x, int y);

    bool CharacterExistsByPosition(int x, int y) => FindCharacterByPosition(x, y) is not null;

    bool CharacterExistsByPosition(IntVector2 position) => CharacterExistsByPosition(position.x, position.y);
}
