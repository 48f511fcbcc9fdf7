/*
 * Pushed messages about what players do during and after a battle, read by key from the payload.
 * Those with battleCharacterId under key 1 can be handled as BattleCharacterIdentifiable.
 */
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class BattleAiModeChangedMessage : MsgPackProtocolObject, BattleCharacterIdentifiable
{
    public long battleCharacterId => Get<long>(1);
    public bool isAIModeOn => Get<bool>(2);
}

public sealed class BattlePublicEmoticonMessage : MsgPackProtocolObject, BattleCharacterIdentifiable
{
    public long battleCharacterId => Get<long>(1);
    public int publicEmoticonType => Get<int>(2);
}

public sealed class BattlePrivateEmoticonMessage : MsgPackProtocolObject, BattleCharacterIdentifiable
{
    public long battleCharacterId => Get<long>(1);
    public int privateEmoticonType => Get<int>(2);
}

public sealed class BattleTalkMessage : MsgPackProtocolObject, BattleCharacterIdentifiable
{
    public long battleCharacterId => Get<long>(1);
    /// <summary>
    /// Nullable, so that a target left out differs from id 0; the squares below likewise tell
    /// coordinate 0 from none.
    /// </summary>
    public long? targetBattleCharacterId => Get<long?>(2);
    public int? targetSquareX => Get<int?>(3);
    public int? targetSquareY => Get<int?>(4);
}

/// <summary>
/// The id has a name of its own and the type is not BattleCharacterIdentifiable, so code that
/// matches on that interface passes it by.
/// </summary>
public sealed class BattleChainBurstRequestedMessage : MsgPackProtocolObject
{
    public long requesterBattleCharacterId => Get<long>(1);
}

public sealed class BattleProceedOrderRequestedMessage : MsgPackProtocolObject
{
    public long requesterBattleCharacterId => Get<long>(1);
}

public sealed class BattleUserRematchMessage : MsgPackProtocolObject, UserIdentifiable
{
    public long userId => Get<long>(1);
    public bool isAccepted => Get<bool>(2);
}
