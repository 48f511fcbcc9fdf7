/*
 * Start, confirmation and cancellation of a matching, with executeAt under key 1 and a different
 * second value in each.
 */
using System;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class MatchingStartMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
    public DateTime cancelAt => Get<DateTime>(2);
}

public sealed class MatchingConfirmMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
    public long battleId => Get<long>(2);
}

public sealed class MatchingCanceledMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
    /// <summary>
    /// Converted from an integer without a check that a member has that number, so a switch over it
    /// needs a default.
    /// </summary>
    public Battle.BattleMatchingCancelType cancelType => Get<Battle.BattleMatchingCancelType>(2);
}
