using System;

namespace Halvo.Server;

/// <summary>Something that happens in a battle by itself.</summary>
sealed record BoutStep(BoutStepKind Kind, DateTime At, long UserId = 0);

enum BoutStepKind
{
    /// <summary>Start cells can no longer be changed.</summary>
    ConfirmPlaces = 1,
    EndOrder = 2,
    /// <summary>A screen that never reports is not waited for.</summary>
    StopWatching = 3,
    /// <summary>A computer player chooses who comes next.</summary>
    BotEnters = 4,
    EndReserve = 5,
    /// <summary>Looks whether anybody is still there.</summary>
    LookForPlayers = 6,
    /// <summary>The side had agreed on its burst before its order began.</summary>
    GrantBurst = 7,
}
