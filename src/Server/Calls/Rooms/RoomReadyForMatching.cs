using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Sent by the client when its countdown is over; the search begins with the last one.</summary>
sealed class RoomReadyForMatching() : PostCall("room/ready_for_matching")
{
    public override object? Answer(Request request)
    {
        var (lobby, member) = Gathering.Own(request);
        if (member.Status == Room.RoomUserStatus.ReadyForMatching) return null;
        Refusal.When(lobby.Status != Room.RoomStatus.MemberAllReady, "まだ全員の準備ができていません。");
        Gathering.Host(request, lobby).SetStatus(member, Room.RoomUserStatus.ReadyForMatching);
        return null;
    }
}
