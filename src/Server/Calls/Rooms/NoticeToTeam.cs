using Halvo.Models.Data;

namespace Halvo.Server;

sealed class NoticeToTeam() : PostCall("room/notice_to_team")
{
    public override object? Answer(Request request)
    {
        Gathering.Announce(request, EntryKind.TeamChat, Chat.ReferenceType.Room, Gathering.Own(request).Lobby, "抗争ルーム");
        return null;
    }
}
