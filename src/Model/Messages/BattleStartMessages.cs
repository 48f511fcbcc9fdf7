/*
 * Messages of the phase before the first order: loading done, a position changed, positions
 * confirmed. Their properties convert payload entries by key when they are read.
 */
using System;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class BattleLoadingCompletedMessage : MsgPackProtocolObject
{
    /// <summary>
    /// DateTime.MinValue when key 1 is missing, which a comparison with the present takes as
    /// already past.
    /// </summary>
    public DateTime initPosCanBeSetUntil => Get<DateTime>(1);
}

public sealed class BattleInitialPositionChangedMessage : MsgPackProtocolObject, BattleCharacterIdentifiable
{
    public long battleCharacterId => Get<long>(1);
    public PointData? initialPosition => Get<PointData>(2);
}

public sealed class BattleInitialPositionConfirmMessage : MsgPackProtocolObject
{
    public DateTime firstOrderStartAt => Get<DateTime>(1);
    public DateTime firstOrderEndAt => Get<DateTime>(2);
    public BattleRoomCurrentStateData? leftBattleRoomInfo => Get<BattleRoomCurrentStateData>(3);
    public BattleRoomCurrentStateData? rightBattleRoomInfo => Get<BattleRoomCurrentStateData>(4);
}
