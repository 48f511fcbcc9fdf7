using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Into the arena room that was named, or a public one.</summary>
sealed class ArenaJoin() : PostCall("arena/room/join_queue")
{
    public override object? Answer(Request request)
    {
        var member = Gathering.Member(request);
        Gathering.Enter(request, Find(request), member);
        return null;
    }

    static Lobby Find(Request request)
    {
        var rooms = request.World.Lobbies.All.FindAll(lobby => lobby.IsArena && lobby.Find(request.AccountId) == null);
        if (request.Input.OptionalLong("password") is { } password) return Free(rooms.Find(lobby => lobby.Password == password));
        if (request.Input.OptionalLong("arena_room_id") is { } id) return Free(rooms.Find(lobby => lobby.Id == id && lobby.Password == null));
        return Public(request);
    }

    public static Lobby Public(Request request)
    {
        var (world, now) = (request.World, request.Now);
        Refusal.When(ArenaCalendar.IsOver(now), "現在のシーズンは終了しました。");
        if (FactionCalendar.IsWarPeriod(now) && request.Player.Ranks.Arena.Code >= User.ArenaRankCode.RankD) throw new Refusal(Error.ArenaPaused);
        return world.Lobbies.All.Find(lobby => lobby is { IsArena: true, IsFull: false, IsGathering: true, Privacy: (int)ArenaRoom.PrivacyType.Public } && lobby.Find(request.AccountId) == null)
            ?? ArenaHost.Make(world, request.Player, ArenaRoom.PrivacyType.Public, now);
    }

    static Lobby Free(Lobby? lobby) =>
        lobby == null ? throw new Refusal(Error.ArenaRoomUnknown) : lobby.IsFull ? throw new Refusal(Error.ArenaRoomFull) : lobby.IsGathering ? lobby : throw new Refusal(Error.ArenaRoomClosed);
}
