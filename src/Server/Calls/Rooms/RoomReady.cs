using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RoomReady() : PostCall("room/ready")
{
    public override object? Answer(Request request)
    {
        var (lobby, member) = Gathering.Own(request);
        if (member.Status != Room.RoomUserStatus.Prepare || !lobby.IsGathering) return null;
        var job = Party.JobOf(request.World, member, request.Now);
        Refusal.When(lobby.Members.Any(other => other != member && other.Status != Room.RoomUserStatus.Prepare && Party.JobOf(request.World, other, request.Now) == job),
            "同じ役割のキャラが、先に準備を終えています。");
        Gathering.Host(request, lobby).SetStatus(member, Room.RoomUserStatus.Ready);
        return null;
    }
}
