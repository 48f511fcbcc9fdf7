using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RoomMakePublic() : PostCall("room/make_public")
{
    public override object Answer(Request request)
    {
        var (lobby, member) = Gathering.Own(request);
        Refusal.When(lobby.OwnerId != member.UserId, "ルームを作った人だけができます。");
        return new RoomMakePublicResponse { executeAt = Gathering.Host(request, lobby).MakePublic(member) };
    }
}
