using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RematchAccept(string path) : PostCall(path)
{
    /// <summary>Those who fought this battle together. Null when the player has answered, or has looked at his result for too long.</summary>
    public static (Lobby Lobby, LobbyMember Member)? Former(Request request)
    {
        if (request.World.Lobbies.OfBattle(request.Input.Long("battle_id")) is { Status: Room.RoomStatus.Closed } lobby && lobby.Find(request.AccountId) is { } member) return (lobby, member);
        // Battles of others do not exist for him.
        _ = OnlineBattles.Find(request);
        return null;
    }

    public override object Answer(Request request)
    {
        // The arena knows only its rooms; the player has asked for another fight.
        if (Former(request) is not var (lobby, member)) throw new Refusal(OnlineBattles.Find(request).Online!.IsArena ? Error.ArenaRoomClosed : Error.RematchOver, "再戦の受付は、もう終わりました。");
        return new BattlePostRematchAcceptResponse { roomId = LobbyHost.Of(request.World, lobby, request.Now).Accept(member).Id };
    }
}
