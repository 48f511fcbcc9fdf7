using System;
using Halvo.Models.Data;

namespace Halvo.Models.Messages;

public interface UserIdentifiable
{
    long userId { get; }
}

public interface ExecuteIdentifiable
{
    /// <summary>The server's time of the change. Older news than what the client knows is ignored.</summary>
    DateTime executeAt { get; }
}

public interface ChatIdentifiable
{
    long chatId { get; }
}

public interface BattleCharacterIdentifiable
{
    long battleCharacterId { get; }
}

public interface BattleTurnOrderIdentifiable
{
    int turnNumber { get; }

    Battle.OrderSequence orderSequence { get; }
}
