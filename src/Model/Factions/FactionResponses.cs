/*
 * Reply bodies for faction announcements, command chat and transfer to another faction. Listing
 * and posting both return a list of chats, whereas editing returns the one chat that changed.
 * Deleting returns no fields, so the caller must drop the entry itself.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class FactionQuickAnnouncementListResponse
{
    public List<FactionQuickAnnouncementData> quickAnnouncements { get; set; }
}

public class FactionCommandChatListResponse
{
    public List<FactionCommandChatData> chats { get; set; }
}

public class FactionCommandChatPostResponse
{
    public List<FactionCommandChatData> chats { get; set; }
}

public class FactionCommandChatEditResponse
{
    public FactionCommandChatData chat { get; set; }
}

public class FactionCommandChatDeleteResponse;

public class FactionTransferTopInfoResponse
{
    public List<FactionRankData> factionRankings { get; set; }
}

public class FactionTransferExecuteResponse;
