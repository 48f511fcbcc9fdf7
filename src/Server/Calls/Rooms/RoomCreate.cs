using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A room that others find by its number.</summary>
sealed class RoomCreate() : PostCall("room/create_with_password_queue")
{
    public override object Answer(Request request)
    {
        var member = Gathering.Member(request);
        var lobby = FactionHost.Make(request.World, request.Player, Room.PrivacyType.Private, Gathering.War(request, request.Input.Int("phase_war_id")), request.Now);
        lobby.Password = Gathering.NewPassword(request.World);
        Gathering.Enter(request, lobby, member);
        return new RoomCreateWithPasswordQueueResponse { password = lobby.Password.Value };
    }
}
