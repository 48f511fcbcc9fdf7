using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Out of the room, or out of the queue for one. Too late once the opponents are found.</summary>
sealed class RoomLeave(string path, bool isArena) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        if (request.World.Lobbies.Of(request.AccountId) is not { } lobby || lobby.IsArena != isArena) return null;
        if (lobby.Status == Room.RoomStatus.InBattle) throw new Refusal(Error.OpponentFound);
        LobbyHost.Of(request.World, lobby, request.Now).Leave(lobby.Find(request.AccountId)!);
        return null;
    }
}
