using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ChatMenuInfo() : GetCall("user/chat_menu_info")
{
    public override object Answer(Request request) => new ChatMenuInfoResponse { isFactionExecutive = true, latestChatInfo = Latest(request) };

    public static LatestChatInfoData Latest(Request request)
    {
        var (entries, faction) = (request.World.Entries, request.Player.FactionId);
        return new LatestChatInfoData
        {
            latestFactionCommandChatUpdatedAt = Commands.Of(request.World, faction, request.Now).FirstOrDefault()?.Value.UpdatedAt,
            latestFactionExecutiveChatId = entries.Newest(faction, EntryKind.ExecutiveChat),
            latestFactionChatId = entries.Newest(faction, EntryKind.FactionChat),
            latestTeamChatId = request.World.Society.TeamOf(request.AccountId) is { } team ? entries.Newest(team.Id, EntryKind.TeamChat) : null,
            unreadMailCount = News.Mails(request),
            latestNewsDisplayedAt = NewsPages.Shown(request).FirstOrDefault()?.displayedAt,
        };
    }
}
