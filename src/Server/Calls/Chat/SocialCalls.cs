namespace Halvo.Server;

/// <summary>Friends, mail and chat.</summary>
static class SocialCalls
{
    public static readonly Call[] All =
    [
        new FriendInfo(), new FriendSearch(), new FriendListing(), new RequestFriend(), new CancelFriendRequest(), new BreakUp(),
        new FriendRequests("friend/request/list", received: false), new FriendRequests("friend/offer/list", received: true),
        new AnswerFriend("friend/offer/accept", accepts: true), new AnswerFriend("friend/offer/reject", accepts: false),
        new MailList(), new MarkAsRead(), new DeleteMail(), new SendMail(),
        new ChatList("chat/faction_chat/list", EntryKind.FactionChat), new PostChat("chat/faction_chat/post", EntryKind.FactionChat),
        new ChatList("chat/faction_executive_chat/list", EntryKind.ExecutiveChat), new PostChat("chat/faction_executive_chat/post", EntryKind.ExecutiveChat),
        new ChatList("chat/team_chat/list", EntryKind.TeamChat), new PostChat("chat/team_chat/post", EntryKind.TeamChat),
        new CommandList(), new CommandPost(), new CommandEdit(), new CommandDelete(),
    ];
}
