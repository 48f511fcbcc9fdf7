using Privacy = Halvo.Models.Data.Room.PrivacyType;

namespace Halvo.Server;

/// <summary>Into the room that was named, or into one where somebody is missing, or into a new one.</summary>
sealed class RoomJoin() : PostCall("room/join_queue")
{
    public override object? Answer(Request request)
    {
        var member = Gathering.Member(request);
        Gathering.Enter(request, Find(request), member);
        return null;
    }

    static Lobby Find(Request request)
    {
        var (input, world, player) = (request.Input, request.World, request.Player);
        var rooms = world.Lobbies.All.FindAll(lobby => !lobby.IsArena && lobby.FactionId == player.FactionId && lobby.Find(player.Id) == null);
        if (input.OptionalLong("password") is { } password) return Free(rooms.Find(lobby => lobby.Password == password) ?? throw new Refusal(Error.WrongPassword));
        if (input.OptionalLong("room_id") is { } id) return Free(rooms.Find(lobby => lobby.Id == id && lobby.Password == null) ?? throw new Refusal(Error.RoomUnknown));
        var (privacy, war) = ((Privacy)input.Int("privacy_type"), Gathering.War(request, input.Int("phase_war_id")));
        if (privacy is not (Privacy.Public or Privacy.SameTeamOnly)) throw Refusal.Malformed();
        var team = privacy == Privacy.SameTeamOnly ? Teams.Own(request).Id : 0;
        return rooms.Find(lobby => lobby.Privacy == (int)privacy && lobby.PhaseWarId == war && (team == 0 || lobby.TeamId == team) && lobby is { IsFull: false, IsGathering: true })
            ?? FactionHost.Make(world, player, privacy, war, request.Now);
    }

    static Lobby Free(Lobby lobby) => lobby is { IsFull: false, IsGathering: true } ? lobby : throw new Refusal(Error.RoomFull);
}
