using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>All open lobbies, one document in the saved game.</summary>
sealed class Lobbies
{
    public List<Lobby> All { get; set; } = [];

    /// <summary>When the server last ran: time without it does not count.</summary>
    public DateTime SeenAt { get; set; }

    public Lobby? Of(long userId) => All.Find(lobby => lobby.Status != Room.RoomStatus.Closed && lobby.Find(userId) != null);

    public Lobby? OfBattle(long battleId) => All.Find(lobby => lobby.BattleId == battleId);

    /// <summary>The earliest one of all.</summary>
    public (Lobby Lobby, LobbyStep Step)? NextStep => All.SelectMany(lobby => lobby.Steps, (lobby, step) => ((Lobby, LobbyStep)?)(lobby, step)).MinBy(due => due!.Value.Item2.At);

    public void Move(TimeSpan by)
    {
        foreach (var lobby in All)
        {
            lobby.Steps = lobby.Steps.ConvertAll(step => step with { At = step.At + by });
            (lobby.CancelAt, lobby.WantedUntil) = (lobby.CancelAt + by, lobby.WantedUntil + by);
        }
    }
}
