using System.Numerics;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What the board and those on it tell the player's controls.</summary>
public interface IBattleControls
{
    /// <summary>A pin at home is selected and waits for a cell.</summary>
    bool IsNaviSelecting();

    /// <summary>A cell of the shown moving range was tapped.</summary>
    void OnMoveTileClick(int x, int y, bool bySkill);

    /// <summary>The button over a fighter was tapped, at this pixel.</summary>
    void OnInvokeButtonClick(BattleCoreCharacter target, Vector2 tappedScreenPosition);

    /// <param name="captured">Taken by an opponent.</param>
    void ModifyAp(BattleCoreCharacter character, int delta, bool captured, bool isRevengeBonus);
}
