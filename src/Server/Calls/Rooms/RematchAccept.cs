using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RematchAccept(string path) : PostCall(path)
{
    /// <summary>Those who fought this battle together, until the player has answered.</summary>
    public static (Lobby Lobby, LobbyMember Member) Former(Request request)
    {
        if (request.World.Lobbies.OfBattle(request.Input.Long("battle_id")) is not { } lobby || lobby.Find(request.AccountId) is not { } member) throw Refusal.Malformed();
        return lobby.Status == Room.RoomStatus.Closed ? (lobby, member) : throw Refusal.Malformed();
    }

    public override object Answer(Request request)
    {
        var (lobby, member) = Former(request);
        return new BattlePostRematchAcceptResponse { roomId = LobbyHost.Of(request.World, lobby, request.Now).Accept(member).Id };
    }
}
