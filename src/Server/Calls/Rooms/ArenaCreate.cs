using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A room for practice that others find by its number.</summary>
sealed class ArenaCreate() : PostCall("arena/room/create_with_password_queue")
{
    public override object Answer(Request request)
    {
        var privacy = (ArenaRoom.PrivacyType)request.Input.Int("privacy_type");
        if (privacy is not (ArenaRoom.PrivacyType.PrivateRandom or ArenaRoom.PrivacyType.PrivateFixed)) throw Refusal.Malformed();
        var member = Gathering.Member(request);
        var lobby = ArenaHost.Make(request.World, request.Player, privacy, request.Now);
        lobby.Password = Gathering.NewPassword(request.World);
        Gathering.Enter(request, lobby, member);
        return new ArenaRoomCreateWithPasswordQueueResponse { password = lobby.Password.Value };
    }
}
