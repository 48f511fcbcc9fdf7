/*
 * Plays one character's move from cell to cell. Apply runs onApply, then moves the character, then
 * tells the logic.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

public sealed class BattleCoreActionMove(
    IEnumerable<long> preceedingActionNumbers, BattleCoreCharacter? character, MoveActionData data, int turnNumber, Battle.OrderSequence orderSequence, BattleLogic logic)
    : BattleCoreAction(preceedingActionNumbers, character, turnNumber, orderSequence)
{
    public MoveActionData data { get; set; } = data;

    public override long actionNumber => data.actionNumber;

    public override bool ContainsBoardChange() => true;

    public override IEnumerable<long> EnumerateInvolvedCharacterId() => [data.battleCharacterId];

    /// <summary>
    /// Both ends are named, as the move empties one cell and fills the other.
    /// </summary>
    public override IEnumerable<int> EnumerateInvolvedCell() => [BattleUtil.MakeCellId(data.moveFrom), BattleUtil.MakeCellId(data.moveTo)];

    public override void Apply()
    {
        base.Apply();
        // The character must be set by now. It moves before the logic is told, so that the logic
        // finds it on its new cell.
        character!.ApplyMove(data);
        logic.OnApplyMoveComplete(data);
    }
}
