/*
 * Shapes of the answers to chat and mail requests, without logic of their own; the empty classes
 * carry no data back.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ChatListCommonResponse
{
    public List<ChatData> chats { get; set; }
    /// <summary>
    /// May be null, so test it before using it to ask for further chats.
    /// </summary>
    public long? nextCursorChatId { get; set; }
}

public class ChatPostCommonResponse
{
    public ChatData chat { get; set; }
}

public class ChatMenuInfoResponse
{
    public bool isFactionExecutive { get; set; }
    public LatestChatInfoData latestChatInfo { get; set; }
}

public class UserMailListResponse
{
    public List<UserMailData> mailList { get; set; }
}

public class UserMailDeleteResponse
{
    public List<UserMailData> mailList { get; set; }
}

public class UserMailMarkAsReadResponse;

public class UserMailSendResponse;

public class UserMailAllMarkAsReadResponse;
