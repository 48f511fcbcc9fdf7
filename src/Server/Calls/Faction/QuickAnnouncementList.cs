using Halvo.Models.Data;

namespace Halvo.Server;

sealed class QuickAnnouncementList() : GetCall("faction/quick_announcement_list")
{
    public override object Answer(Request request) => new FactionQuickAnnouncementListResponse { quickAnnouncements = Announcements.Of(request) };
}
