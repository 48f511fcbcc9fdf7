/*
 * Plays the chain burst that answers the player's own request, which is why it always counts as
 * ours. Apply runs onApply before the logic takes the response.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

public sealed class BattleCoreActionBurstPve(IEnumerable<long> preceedingActionNumbers, PveRequestChainBurstResponse response, BattleLogicPve logic)
    : BattleCoreActionBurst(preceedingActionNumbers, logic)
{
    public override long actionNumber => response.actionNumber ?? 0;

    public override bool IsOurs() => true;

    public override void Apply()
    {
        base.Apply();
        logic.ApplyBurst(response);
    }
}
