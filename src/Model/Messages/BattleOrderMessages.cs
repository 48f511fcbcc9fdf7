/*
 * Pushed messages that carry a battle from one order to the next and to its end. The properties
 * hold no state: Get looks up a fixed key in the payload and PackedRecord.Convert makes the wanted
 * type. Messages that belong to an order have turnNumber and orderSequence under keys 1 and 2 and
 * can be handled as BattleTurnOrderIdentifiable. A key left out gives null for lists and records,
 * 0 or DateTime.MinValue for values.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class BattleOrderProceedMessage : MsgPackProtocolObject, BattleTurnOrderIdentifiable
{
    public int turnNumber => Get<int>(1);
    public Battle.OrderSequence orderSequence => Get<Battle.OrderSequence>(2);
    /// <summary>
    /// Must come as text, since Convert parses a DateTime from a string; a number there raises
    /// InvalidCastException.
    /// </summary>
    public DateTime nextOrderStartAt => Get<DateTime>(3);
    public DateTime nextOrderEndAt => Get<DateTime>(4);
    public OrderCleanupInfoData? orderCleanupInfo => Get<OrderCleanupInfoData>(5);
    /// <summary>
    /// The items are maps, built as NewActiveBattleCharacterData by its PackedKey numbers 1 to 6.
    /// </summary>
    public List<NewActiveBattleCharacterData>? newActiveBattleCharacters => Get<List<NewActiveBattleCharacterData>>(6);
    public BattleRoomCurrentStateData? leftBattleRoomInfo => Get<BattleRoomCurrentStateData>(7);
    public BattleRoomCurrentStateData? rightBattleRoomInfo => Get<BattleRoomCurrentStateData>(8);
    public List<long>? aiModeOnBattleCharacterIds => Get<List<long>>(9);
}

public sealed class BattleOrderEndMessage : MsgPackProtocolObject, BattleTurnOrderIdentifiable
{
    public int turnNumber => Get<int>(1);
    public Battle.OrderSequence orderSequence => Get<Battle.OrderSequence>(2);
    public OrderCleanupInfoData? orderCleanupInfo => Get<OrderCleanupInfoData>(3);
    public List<long>? actionNumbers => Get<List<long>>(4);
}

public sealed class BattleStartReserveTimeMessage : MsgPackProtocolObject, BattleTurnOrderIdentifiable
{
    public int turnNumber => Get<int>(1);
    public Battle.OrderSequence orderSequence => Get<Battle.OrderSequence>(2);
    public List<long>? knockedOutBattleCharacterIds => Get<List<long>>(3);
    public DateTime selectReserveTimeStartAt => Get<DateTime>(4);
    public DateTime selectReserveTimeEndAt => Get<DateTime>(5);
}

public sealed class BattleBattleCharacterToActiveMessage : MsgPackProtocolObject, BattleTurnOrderIdentifiable
{
    public int turnNumber => Get<int>(1);
    public Battle.OrderSequence orderSequence => Get<Battle.OrderSequence>(2);
    public NewActiveBattleCharacterData? newActiveBattleCharacter => Get<NewActiveBattleCharacterData>(3);
}

/// <summary>
/// Has no turn or order, so its cleanup info sits under key 1, where BattleOrderEndMessage has it
/// under 3.
/// </summary>
public sealed class BattleEndMessage : MsgPackProtocolObject
{
    public OrderCleanupInfoData? orderCleanupInfo => Get<OrderCleanupInfoData>(1);
    public List<long>? actionNumbers => Get<List<long>>(2);
}
