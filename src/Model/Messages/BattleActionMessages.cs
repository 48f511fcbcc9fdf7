/*
 * Pushed battle actions, whose properties fetch their values from the payload through Get. Keys
 * are numbered per message, so a key must match what the server writes for that message, not for
 * its neighbours.
 */
using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class BattleMoveActionMessage : MsgPackProtocolObject, BattleActionTurnInfo
{
    public int turnNumber => Get<int>(1);
    public Battle.OrderSequence orderSequence => Get<Battle.OrderSequence>(2);
    public MoveActionData? moveAction => Get<MoveActionData>(3);
    public BattleCharacterCurrentStateData? battleCharacter => Get<BattleCharacterCurrentStateData>(4);
}

/// <summary>
/// Shares keys 1 and 2 with BattleMoveActionMessage, but key 4 is a room here and a character
/// there.
/// </summary>
public sealed class BattleSkillActionMessage : MsgPackProtocolObject, BattleActionTurnInfo
{
    public int turnNumber => Get<int>(1);
    public Battle.OrderSequence orderSequence => Get<Battle.OrderSequence>(2);
    public SkillActionData? skillAction => Get<SkillActionData>(3);
    public BattleRoomCurrentStateData? leftBattleRoomInfo => Get<BattleRoomCurrentStateData>(4);
    public BattleRoomCurrentStateData? rightBattleRoomInfo => Get<BattleRoomCurrentStateData>(5);
}

public sealed class BattleChainBurstInvokedMessage : MsgPackProtocolObject
{
    public long actionNumber => Get<long>(1);
    /// <summary>
    /// The list is converted at the first reading and then shared, so a reader that changes it
    /// changes it for the others.
    /// </summary>
    public List<long>? actionNumbers => Get<List<long>>(2);
    public BattleRoomCurrentStateData? invokedBattleRoomInfo => Get<BattleRoomCurrentStateData>(3);
}
