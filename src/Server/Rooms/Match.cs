using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>What a lobby hands over to the battle: two sides of three.</summary>
sealed record Match(Lobby Lobby, IReadOnlyList<LobbyMember> Left, IReadOnlyList<LobbyMember> Right)
{
    /// <summary>Null: as the rules have it.</summary>
    public bool? IsLeftFirst { get; init; }

    /// <summary>Nobody falls, and no last turn comes.</summary>
    public bool IsEndless { get; init; }
}
