using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RoomUnready() : PostCall("room/unready")
{
    public override object? Answer(Request request)
    {
        var (lobby, member) = Gathering.Own(request);
        Refusal.When(!lobby.IsGathering, "対戦相手を探しています。");
        if (member.Status != Room.RoomUserStatus.Prepare) Gathering.Host(request, lobby).SetStatus(member, Room.RoomUserStatus.Prepare);
        return null;
    }
}
