using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class LobbyMember
{
    public long UserId { get; set; }
    /// <summary>The three that the player brings.</summary>
    public List<long> CharacterIds { get; set; } = [];
    /// <summary>The one that goes first.</summary>
    public long CharacterId { get; set; }
    /// <summary>The characters are those that the arena lends.</summary>
    public bool HasRented { get; set; }
    /// <summary>A developer's wish for this battle, instead of own or rented ones.</summary>
    public Loan? Loan { get; set; }
    public Room.RoomUserStatus Status { get; set; } = Room.RoomUserStatus.Prepare;
    /// <summary>The side in the battle, once it has begun.</summary>
    public bool IsOnRight { get; set; }
    public DateTime JoinedAt { get; set; }
    public DateTime ChangedAt { get; set; }

    public bool IsHuman => UserId >= Accounts.FirstId;
}
