using Halvo.Models.Data;

namespace Halvo.Server;

sealed class NoticeToFaction() : PostCall("arena/room/notice_to_faction")
{
    public override object? Answer(Request request)
    {
        Gathering.Announce(request, EntryKind.FactionChat, Chat.ReferenceType.ArenaRoom, Gathering.Own(request, isArena: true).Lobby, "アリーナルーム");
        return null;
    }
}
