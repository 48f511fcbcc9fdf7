using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Players who gather for one battle, in the faction war or in the arena.</summary>
sealed class Lobby
{
    const int FactionSize = 3, ArenaSize = 6;

    public long Id { get; set; }
    public bool IsArena { get; set; }
    public Room.RoomStatus Status { get; set; } = Room.RoomStatus.OpenForJoin;
    /// <summary>A value of the kind that faction or arena rooms have.</summary>
    public int Privacy { get; set; }
    public long? Password { get; set; }
    public long OwnerId { get; set; }
    public int FactionId { get; set; }
    public int TeamId { get; set; }
    public int PhaseWarId { get; set; }
    public bool IsRematch { get; set; }
    public DateTime? WantedUntil { get; set; }
    /// <summary>When the search for players or opponents is given up.</summary>
    public DateTime? CancelAt { get; set; }
    public long? BattleId { get; set; }
    /// <summary>The lobby of those who fight on together.</summary>
    public long RematchId { get; set; }
    /// <summary>The time of the last change that was told; later ones are never earlier.</summary>
    public DateTime ChangedAt { get; set; }
    public List<LobbyMember> Members { get; set; } = [];
    public List<LobbyStep> Steps { get; set; } = [];

    public int Size => IsArena ? ArenaSize : FactionSize;
    public bool IsFull => Members.Count >= Size;
    public bool IsGathering => Status < Room.RoomStatus.Matching;

    /// <summary>A player who has just asked is inside a second later.</summary>
    public bool HasEntered(long userId) => !Steps.Exists(step => step.Kind == LobbyStepKind.Enter && step.UserId == userId);

    public LobbyMember? Find(long userId) => Members.Find(member => member.UserId == userId);

    /// <summary>In the battle that the lobby has come together for.</summary>
    public bool AreAllies(LobbyMember one, LobbyMember other) => one.IsOnRight == other.IsOnRight;
}
