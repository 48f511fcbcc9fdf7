/*
 * Plays a chain burst that was announced by a message. Apply lets the base run onApply first and
 * then passes the message to the logic.
 */
using System.Collections.Generic;
using Halvo.Models.Messages;

namespace Halvo.BattleCore;

public sealed class BattleCoreActionBurstGvg(IEnumerable<long> preceedingActionNumbers, BattleChainBurstInvokedMessage message, BattleLogicGvg logic)
    : BattleCoreActionBurst(preceedingActionNumbers, logic)
{
    public BattleChainBurstInvokedMessage message { get; } = message;

    public override long actionNumber => message.actionNumber;

    /// <summary>
    /// Compares the invoking team's order sequence with our own. The message must carry its room
    /// info.
    /// </summary>
    public override bool IsOurs() => logic.FindTeamByRoomId(message.invokedBattleRoomInfo!.battleRoomId)?.orderSequence == logic.GetMyOrderSequence();

    public override void Apply()
    {
        base.Apply();
        logic.ApplyBurst(message);
    }
}
