using System;

namespace Halvo.Server;

/// <summary>Something that happens in a lobby by itself.</summary>
sealed record LobbyStep(LobbyStepKind Kind, DateTime At, long UserId = 0);

enum LobbyStepKind
{
    /// <summary>A player who asked for a room gets his place.</summary>
    Enter = 1,
    BotEnters = 2,
    BotChangesJob = 3,
    BotIsReady = 4,
    /// <summary>Computer players agree to look for opponents when somebody else does.</summary>
    BotFollows = 5,
    FindOpponents = 6,
    GiveUp = 7,
    BotAnswersRematch = 8,
    BotShowsEmoticon = 10,
    /// <summary>The war period is over, or nobody answers any more.</summary>
    Close = 9,
}
