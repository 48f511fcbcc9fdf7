/*
 * Holds what chain bursts of both battle kinds share: no acting character, the turn and order that
 * the logic is in at creation, and a table of action point changes. The derived classes supply the
 * number, the side and the effect on the logic.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.BattleCore;

/// <summary>A whole side gets action points.</summary>
public abstract class BattleCoreActionBurst(IEnumerable<long> preceedingActionNumbers, BattleLogic logic)
    : BattleCoreAction(preceedingActionNumbers, null, logic.currentTurnNumber, logic.currentOrderSequence)
{
    /// <summary>
    /// Made by the first AddApDelta; until then readers get an empty list, not null.
    /// </summary>
    List<ApDelta>? _apDeltaTable;

    public IReadOnlyList<ApDelta> apDeltaTable => _apDeltaTable ?? (IReadOnlyList<ApDelta>)[];

    public abstract bool IsOurs();

    public override bool ContainsBoardChange() => true;

    /// <summary>Everybody who stands when it is asked.</summary>
    public override IEnumerable<long> EnumerateInvolvedCharacterId() => logic.GetActiveCharacters().Select(character => character.id);

    public override IEnumerable<int> EnumerateInvolvedCell() => [];

    public void AddApDelta(BattleCoreCharacter character, int value) => (_apDeltaTable ??= []).Add(new ApDelta(character, value));
}
